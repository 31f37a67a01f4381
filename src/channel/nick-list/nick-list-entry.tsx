import { $UserService } from '#connection/service-ids.ts';
import { nicklistUserEvent } from '#core/analytics/channel-trackers.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $ContactsService } from '#profile/service-ids.ts';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { genderIcon } from '#shell/user-nick/gender-icon.tsx';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { readMessageText } from '../messages/read-message-text.ts';
import { $ActiveChannelService, $ChannelPresses } from '../service-ids.ts';
import type { ChannelUser } from '../session/participants.ts';
import { nickColor } from './nick-color.ts';

/** A row of the nick list. What the service shows beside a nick changes without the list. */
export const NickListEntry = createInjectedComponent(
  {
    name: 'NickListEntry',
    inject: {
      active: $ActiveChannelService,
      contacts: $ContactsService,
      presses: $ChannelPresses,
      users: $UserService,
    },
    props: declareProps<{ user: ChannelUser }>(),
  },
  function NickListEntry({ active, contacts, presses, users, user }) {
    const channel = active.activeChannel;
    const state = channel?.nicklistState.nicklistStateMap.get(user.id);
    const press = () => {
      nicklistUserEvent.track('User_Clicked');
      presses.pressUser(user.id, 'Channel');
    };
    return (
      <Flex {...getPressableProps({ pointerCallback: press })} height={44} alignItems="center" px="small">
        <UserImageView
          type={UserImageType.NICKLIST}
          url={user.profilePicture.urlCustomSizeSquare}
          overlayUrls={user.profilePictureOverlays}
        />
        <Flex flex={1} minWidth={0} alignItems="center" ml="small">
          {state?.iconsByType.PREFIX.map(icon => (
            <Box key={icon.iconName} mr="tiny">
              <FormattedTextView text={readMessageText(icon.iconFormattedText)} />
            </Box>
          ))}
          <Text
            numberOfLines={1}
            extraBold={contacts.isUserInActiveContactTypes(user.id)}
            color={state && channel && nickColor(state.color, channel.colorMode, users.currentUser?.status)}
          >
            {user.nick}
          </Text>
          {state?.iconsByType.SUFFIX.map(icon => (
            <Box key={icon.iconName} ml={2}>
              <FormattedTextView text={readMessageText(icon.iconFormattedText)} />
            </Box>
          ))}
        </Flex>
        {genderIcon(user.gender)}
        <Spacer size="tiny" />
        {user.age ? <Text>{user.age}</Text> : null}
      </Flex>
    );
  },
);
