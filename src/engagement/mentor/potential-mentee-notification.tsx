/*
 * Renders a pressable card about one newcomer: a picture, a title, the nick with age and gender,
 * the online state and a call to action. The user object comes in through the props and goes on to
 * small local components, which keep no state. The parent owns closing the card and opening the
 * conversation; the card calls back and logs to analytics.
 */
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { OnlineStatusDot } from '#ui/controls/badges.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import mentorPicture from '#ui/pictures/mentor/mentor.svg';
import { Text } from '#ui/text/text.tsx';
import type { PotentialMentee } from './mentor-service.ts';
import { potentialMenteeTexts } from './potential-mentee-texts.ts';

interface PotentialMenteeNotificationProps {
  user: PotentialMentee;
  close: () => void;
  openConversation: () => void;
}

/** The content of the card that announces a newcomer to a mentor. */
export function PotentialMenteeNotification({ user, close, openConversation }: PotentialMenteeNotificationProps) {
  const logEvent = useLogEvent();
  // Joins a fixed prefix and the action, so "Clicked" is logged as
  // "PotentialMenteeAvailable_Clicked".
  const report = (action: string) => logEvent('InAppNotification_Mentorsystem', `PotentialMenteeAvailable_${action}`);
  useOnceShown(() => report('Shown'));

  // The order counts: the press is logged first, then the card closes, then the conversation
  // opens.
  const press = () => {
    report('Clicked');
    close();
    openConversation();
  };
  return (
    <Flex alignItems="center" gap="minor" {...getPressableProps({ pointerCallback: press })}>
      <Image src={mentorPicture} width={40} height={35} resizeMode="contain" />
      <FlexCol flex={1} minWidth={0}>
        <Text bold>
          <FormattedMessage id={potentialMenteeTexts.title} />
        </Text>
        <Flex flexWrap="wrap" alignItems="center" columnGap="small">
          <NickAgeGender user={user} />
          {user.isOnline && <WhereOnline channel={user.currentOnlineChannelName} />}
        </Flex>
        <Text bold state="highlighted">
          <FormattedMessage id={potentialMenteeTexts.action} />
        </Text>
      </FlexCol>
    </Flex>
  );
}

/** Renders for example "Mia (19 ♀)", leaving out what the newcomer doesn't tell. */
function NickAgeGender({ user: { nick, age, gender } }: Pick<PotentialMenteeNotificationProps, 'user'>) {
  // An age of 0 is treated like a missing one, and `age || null` keeps React from printing the 0.
  // With an age of 19 and no icon the result is "Mia (19)"; with neither, the brackets go too.
  // `pre` preserves the blank before the bracket, which the flex box would drop.
  const icon = genderIcon(gender);
  return (
    <Text state="tertiary">
      {nick}
      {(age || icon) && (
        <span style={{ display: 'inline-flex', alignItems: 'center', whiteSpace: 'pre' }}>
          {' ('}
          {age || null}
          {icon})
        </span>
      )}
    </Text>
  );
}

/**
 * A null or empty channel name falls back to plain "Online".
 */
function WhereOnline({ channel }: { channel: string | null }) {
  return (
    <Flex alignItems="center" gap="tiny">
      <OnlineStatusDot size={10} borderPreset="none" />
      <Text state="tertiary">{channel ? `Online in ${channel}` : 'Online'}</Text>
    </Flex>
  );
}
