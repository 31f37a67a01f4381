/*
 * Draws the large status bar and connects its areas with three callbacks of the parent: status,
 * points and next reward. One helper builds all the press handlers, so that each press is logged
 * before anything opens. The status handler is used twice, on the strip as a whole and on the
 * title, so both log the same event.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { IconInfo } from '#ui/icons/icons.ts';
import { IconMentorPoints } from '#ui/icons/mentor-icons.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import type { MentorStatusBarProps } from '../service-ids.ts';
import { AnimatedProgressBar } from './animated-progress-bar.tsx';
import { barTexts } from './bar-texts.ts';
import { MentorBarContainer } from './mentor-bar-container.tsx';
import { MentorIconCircle } from './mentor-icon-circle.tsx';

/** The bar above a mentor's list of newcomers. Each of its three areas opens its own explanation. */
export function MentorSystemStatusBar(props: MentorStatusBarProps) {
  const { mentorPoints, mentorLevelBoundary, previousMentorLevelBoundary, nextMentorReward } = props.activeStatus;
  const logEvent = useLogEvent();
  // Only builds a handler, so it can be called during rendering without logging anything. The area
  // becomes part of the event name: 'NextReward' is logged as 'MentorsystemBarNextRewardClicked'.
  // Renaming an area therefore changes the logged event.
  const reportAnd = (area: string, open: () => void) => () => {
    logEvent('Contacts_Mentorlist', `MentorsystemBar${area}Clicked`);
    open();
  };
  const openStatus = reportAnd('StatusInfo', props.onPressMentorStatus);
  // Without a next reward, the strip has no element on the right, and only the status and the
  // points can be pressed.
  return (
    <MentorBarContainer
      cursor="pointer"
      onPress={openStatus}
      rightAlignedElement={
        nextMentorReward && (
          <NextRewardBox icon={nextMentorReward.icon} onPress={reportAnd('NextReward', props.onPressNextReward)} />
        )
      }
    >
      <MentorIconCircle bgSize={48} imageWidth={28} imageHeight={25} />
      <FlexCol flex={1} minWidth={0} py="minor">
        <Flex
          alignSelf="flex-start"
          alignItems="center"
          gap="tiny"
          {...getPressableProps({ pointerCallback: openStatus })}
        >
          <Text bold>
            <FormattedMessage id={barTexts.title} />
          </Text>
          <IconInfo />
        </Flex>
        <FlexCol
          pt="small"
          {...getPressableProps({ pointerCallback: reportAnd('Mentorpoints', props.onPressProgressBar) })}
        >
          <AnimatedProgressBar
            value={mentorPoints}
            maxValue={mentorLevelBoundary}
            prevMaxValue={previousMentorLevelBoundary}
            numericValueIcon={IconMentorPoints}
          />
        </FlexCol>
      </FlexCol>
    </MentorBarContainer>
  );
}

/**
 * The icon is a string of formatted text, not an image address, so it is read into formatted text
 * before it is shown. The box stretches to the height of the strip, and its width stays between
 * 120 and 200 whatever the reward looks like.
 */
function NextRewardBox({ icon, onPress }: { icon: string; onPress: () => void }) {
  return (
    <Flex alignSelf="stretch" minWidth={120} maxWidth={200} {...getPressableProps({ pointerCallback: onPress })}>
      <LineDivider orientation="vertical" />
      <FlexCol flex={1} px="small" gap="small" placeItems="center">
        <Text type="tiny" state="tertiary" textAlign="center">
          <FormattedMessage id={barTexts.nextReward} />
        </Text>
        <FormattedTextView text={FormattedText.read(icon)} />
      </FlexCol>
    </Flex>
  );
}
