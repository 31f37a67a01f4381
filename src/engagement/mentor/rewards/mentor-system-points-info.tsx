/*
 * Lists the ways to earn points, each with a badge for its amount. A fixed table is turned into
 * list items once, when the module loads, and the component maps over the finished items.
 * Translation still happens on rendering, because the items hold message elements and not strings.
 */
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { IconMp } from '#ui/icons/mentor-icons.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { HighlightedInfoItem } from '#ui/lists/highlighted-info-item.tsx';
import { Text } from '#ui/text/text.tsx';
import { useReportShown } from '../use-report-shown.ts';
import { earningTexts, pointsTexts } from './points-texts.ts';

/**
 * The order here is the order on the screen. `isMost` marks an amount as an upper limit, so 35 is
 * shown with "up to" above it, while 5 stands alone.
 */
const earnings = [
  { points: 5, text: earningTexts.mentor },
  { points: 35, isMost: true, text: earningTexts.menteeChat },
  { points: 5, text: earningTexts.pingPong },
  { points: 2, text: earningTexts.friendRequest },
  { points: 5, text: earningTexts.profilePhoto },
  { points: 2, text: earningTexts.profileChange },
  { points: 5, text: earningTexts.profileFull },
  { points: 20, text: earningTexts.familyMember },
];

/**
 * The text's id becomes the React key, so two rows can't share a text.
 */
const items = earnings.map(({ points, isMost = false, text }) => ({
  key: text.id,
  item: {
    highlightContent: <PointsBadge points={points} isMost={isMost} />,
    textContent: (
      <Text state="secondary">
        <FormattedMessage id={text} />
      </Text>
    ),
  },
}));

function PointsBadge({ points, isMost }: { points: number; isMost: boolean }) {
  return (
    <FlexCol alignItems="center">
      {isMost && (
        <Text type="tiny" state="tertiary">
          <FormattedMessage id={pointsTexts.upTo} />
        </Text>
      )}
      <Flex alignItems="center" gap="tiny">
        <Text bold>{points}</Text>
        <IconMp />
      </Flex>
    </FlexCol>
  );
}

export function MentorSystemPointsInfo() {
  // Logs "CollectPoints_Shown" after the component mounts.
  useReportShown('CollectPoints');
  return (
    <FlexCol width="full" maxWidth={640} alignSelf="center" px="base" py="large" flexShrink={0}>
      <Text bold textAlign="center" mb="small">
        <FormattedMessage id={pointsTexts.title} />
      </Text>
      {items.map(({ key, item }) => (
        <HighlightedInfoItem key={key} item={item} />
      ))}
    </FlexCol>
  );
}
