import { useRef } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { nicklistUserEvent } from '#core/analytics/channel-trackers.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $ContactsService } from '#profile/contacts/service-ids.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { $ActiveChannelService, $ChannelPresses } from '../service-ids.ts';
import type { ChannelUser } from '../session/participants.ts';
import { AnimatedNickAndIcons } from './animated-nick-and-icons.tsx';
import { nickColor } from './nick-color.ts';
import './nick-list-entry.css';

/** How long the mouse has to rest on a row before its card opens, in ms. */
const QUICK_CARD_DELAY_MS = 150;

interface NickListEntryProps {
  readonly user: ChannelUser;
  /** Whether a card opens when the mouse rests on the row. */
  readonly hasQuickCard: boolean;
}

/** A row of the nick list. Changes of its icons and colour don't render the whole list again. */
export const NickListEntry = createInjectedComponent(
  {
    name: 'NickListEntry',
    inject: {
      active: $ActiveChannelService,
      contacts: $ContactsService,
      presses: $ChannelPresses,
      users: $UserService,
    },
    props: declareProps<NickListEntryProps>(),
  },
  function NickListEntry({ active, contacts, presses, users, user, hasQuickCard }) {
    const row = useRef<HTMLDivElement>(null);
    const quickCardTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
    const { activeChannel: channel } = active;
    const state = channel?.nicklistState.nicklistStateMap.get(user.id);
    const isActive = presses.isQuickCardOpen(user.id);

    const cancelQuickCard = () => clearTimeout(quickCardTimer.current);
    // Uses `mousemove`, because `mouseenter` is also sent when the list scrolls below a resting mouse.
    const scheduleQuickCard = () => {
      cancelQuickCard();
      quickCardTimer.current = setTimeout(
        () => row.current && presses.showQuickCard(user.id, row.current),
        QUICK_CARD_DELAY_MS,
      );
    };
    const press = () => {
      cancelQuickCard();
      nicklistUserEvent.track('User_Clicked');
      presses.pressUser(user.id, 'Channel');
    };
    return (
      <Flex
        {...getPressableProps({ pointerCallback: press })}
        {...(hasQuickCard && !isCoarsePointer() && { onMouseMove: scheduleQuickCard, onHoverEnd: cancelQuickCard })}
        innerRef={row}
        className={isActive ? 'NickListEntry active' : 'NickListEntry'}
        position="relative"
        alignItems="center"
        height={44}
        px="small"
      >
        <Ripple containerRef={row} />
        <UserImageView
          type={UserImageType.NICKLIST}
          url={user.profilePicture?.urlCustomSizeSquare}
          overlayUrls={user.profilePictureOverlays}
        />
        <AnimatedNickAndIcons
          animate={isActive}
          bold={contacts.isUserInActiveContactTypes(user.id)}
          nick={user.nick}
          color={state && channel && nickColor(state.color, channel.colorMode, users.currentUser?.status)}
          icons={state?.iconsByType}
        />
        {genderIcon(user.gender)}
        <Spacer size="tiny" />
        {user.age ? <Text>{user.age}</Text> : null}
      </Flex>
    );
  },
);
