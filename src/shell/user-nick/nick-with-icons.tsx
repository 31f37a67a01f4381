/*
 * Renders a nick and, after it, the icons for mentee, bot, authenticity and nick switch, in this
 * order. The component works out from the user's data which icons apply and passes them as
 * children to `TextWithIcons`, which truncates the nick but keeps the icons visible. The nick and
 * the authenticity icon have separate press callbacks. Because of `memo`, a new `user` object or
 * callback renders it again even if the content is the same.
 */
import { memo, type ReactNode } from 'react';
import type { AuthenticityClassification, MenteeStatus } from '#connection/schema.generated.ts';
import { isTolvar } from '#connection/user/is-tolvar.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconTrusted, IconUnknown, IconVeryTrusted } from '#ui/icons/member-icons.tsx';
import { Box } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import botPicture from '#ui/pictures/profile/bot.svg';
import nickSwitchPicture from '#ui/pictures/profile/nick-switch.svg';
import type { TextProps } from '#ui/text/text.tsx';
import { MenteeIcon } from './mentee-icon.tsx';
import { TextWithIcons } from './text-with-icons.tsx';

/** The data that determines the icons. Some queries return little more than the nick. */
interface NickUser {
  readonly nick: string;
  readonly isAppBot?: boolean | null;
  readonly menteeStatus?: MenteeStatus | null;
  readonly authenticityClassification?: AuthenticityClassification | null;
}

interface NickWithIconsProps extends Pick<TextProps, 'type' | 'state' | 'bold' | 'describedBy'> {
  user: NickUser;
  /** Shows an icon if the member has changed their nick. */
  showNickSwitchIcon?: boolean;
  /**
   * Leaves out the icon for everything but "TRUSTED" and "VERY_TRUSTED", so also for a missing
   * classification.
   */
  hideNegativeAuthenticityStates?: boolean;
  /** The press doesn't reach the row around the nick. */
  onNickPress?: () => void;
  /**
   * Without it, the authenticity icon is still shown, but can't be pressed.
   */
  onAuthenticityIconPress?: () => void;
}

const texts = defineTexts({
  authenticity: { id: 'nick-with-icons.authenticity', de: 'Echtheit', en: 'Authenticity' },
});

/** A member's nick in a single line, followed by icons, for example for bots or verified members. */
export const NickWithIcons = memo(function NickWithIcons(props: NickWithIconsProps) {
  const { user, showNickSwitchIcon, onNickPress, onAuthenticityIconPress } = props;
  const { type, state, bold, describedBy } = props;
  const looks = { type, state, bold, describedBy };
  // One of the two signs is enough, so a user whose query didn't return `isAppBot` can still be
  // recognized by `isTolvar`.
  const isBot = user.isAppBot || isTolvar(user);
  // For bots this is `false`, which React renders as nothing. A bot thus never has an authenticity
  // icon, whatever its classification.
  const badge = !isBot && authenticityBadge(user.authenticityClassification, props.hideNegativeAuthenticityStates);
  return (
    <TextWithIcons text={user.nick} {...looks} onTextPress={onNickPress}>
      {user.menteeStatus === 'Mentee' && <MenteeIcon />}
      {isBot && (
        <Box {...getPressableProps({ pointerCallback: onNickPress })}>
          <Image src={botPicture} width={21} height={15} alt="Bot Icon" />
        </Box>
      )}
      {badge && onAuthenticityIconPress && <PressableBadge onPress={onAuthenticityIconPress}>{badge}</PressableBadge>}
      {!onAuthenticityIconPress && badge}
      {showNickSwitchIcon && <Image src={nickSwitchPicture} width={19} height={13} />}
    </TextWithIcons>
  );
});

function authenticityBadge(classification: NickUser['authenticityClassification'], hideNegative = false): ReactNode {
  if (classification === 'VERY_TRUSTED') return <IconVeryTrusted />;
  if (classification === 'TRUSTED') return <IconTrusted />;
  // Null and undefined end up here too: a user whose query left out the classification gets the
  // unknown icon unless `hideNegative` is set.
  return !hideNegative && <IconUnknown />;
}

function PressableBadge({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  const i18n = useService($I18n);
  return (
    <Box {...getPressableProps({ pointerCallback: onPress })} ariaLabel={i18n.format(texts.authenticity)}>
      {children}
    </Box>
  );
}
