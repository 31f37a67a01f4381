/*
 * Renders one contact as a row, and adds a chevron button if the surrounding list offers a menu
 * for that contact. `ContactListEntry` asks the `ContactMenus` from the context for the entries,
 * then wraps `ContactRow` or returns it bare. The row takes the online state either from the
 * contact or from the online status service, and that state decides what stands beside and below
 * the nick: the current channel for a contact who is online, the latest channel for one who is
 * offline. The small components at the end return nothing when their value is missing.
 */
import { use } from 'react';
import { $UserOnlineStatusService } from '#connection/service-ids.ts';
import type { UserWithOnlineChannel } from '#connection/user/user-online-status-watcher.ts';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { useTimeText } from '#core/i18n/clock.ts';
import { formatLastOnline } from '#core/i18n/day-texts.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { ChannelLink } from '#shell/channel-link/channel-link.tsx';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { NickWithIcons } from '#shell/user-nick/nick-with-icons.tsx';
import { OnlineStatusDot, StatusDotSize } from '#ui/controls/badges.tsx';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Contact } from '../contact.ts';
import { ContactMenusContext } from './contact-menus.ts';

interface ContactListEntryProps {
  contact: Contact;
  /** Whether the online state comes from the record instead of a subscription. */
  noSubscription?: boolean;
  /**
   * Passed through to the nick. `buildContactListItems` sets the flag of the same name for a nick
   * that doesn't contain the search text.
   */
  showNickSwitchIcon?: boolean;
  /** Pass a stable function, or every row is rendered again. */
  onClick: (contact: Contact) => void;
}

const texts = defineTexts({
  hiddenChannel: { id: 'contacts.entry.hiddenChannelName', de: '?-Channel', en: '?-Channel' },
  time: { id: 'contacts.entry.time', de: ' ({time})', en: ' ({time})' },
});

export const ContactListEntry = namedObserver<ContactListEntryProps>('ContactListEntry', props => {
  const { contact, onClick } = props;
  // The context is null where no list provides menus, and the row is then shown without a chevron.
  const menus = use(ContactMenusContext);
  const entries = menus?.getEntries(contact) ?? [];
  const press = () => onClick(contact);
  // An empty entry list has to be caught here, because the chevron would otherwise open a menu
  // without rows.
  if (!menus || entries.length === 0) return <ContactRow {...props} onPress={press} />;
  return (
    <ChevronMenuButton
      position="bottom"
      chevronBackgroundColor="transparent"
      isMenuActive={menus.isOpen(contact.id)}
      showContextMenu={(chevronX, chevronY, chevronWidth, chevronHeight) =>
        menus.open(contact.id, entries, { chevronX, chevronY, chevronWidth, chevronHeight })
      }
    >
      <ContactRow {...props} onPress={press} />
    </ChevronMenuButton>
  );
});

/**
 * Pressing the row and pressing the nick both call `onPress`, which `ContactListEntry` has already
 * bound to the contact.
 */
const ContactRow = namedObserver<ContactListEntryProps & { onPress: () => void }>('ContactRow', props => {
  const { contact, noSubscription, showNickSwitchIcon, onPress } = props;
  const onlineStatus = useService($UserOnlineStatusService);
  // Asking the service while rendering is what makes an observed row follow the online state. With
  // `noSubscription` the service isn't asked, and the row changes only when the contact does.
  const presence: UserWithOnlineChannel = noSubscription
    ? contact
    : onlineStatus.getUserWithOnlineChannel(contact.id).userWithOnlineChannelName;
  // Use `presence` for the online state and the current channel below, not `contact`, whose values
  // may be older when the row has a subscription.
  const { isOnline } = presence;
  // The minimum height of 96 equals the height that `buildContactListItems` states for a user
  // entry, so change both together. `minWidth={0}` lets the text column become narrower than its
  // content, which a flex item doesn't do by default. Without a `readMe` the column is centred,
  // because its last line is missing.
  return (
    <Flex
      onPress={onPress} // the nick is the actual button, because the row also contains the link to the channel
      cursor="pointer"
      minHeight={96}
      px="base"
      alignItems="center"
      overflow="hidden"
      hoverBg="listHoverAtom"
    >
      <UserImage
        type={UserImageType.MESSENGER}
        url={contact.profilePicture?.urlCustomSizeSquare}
        overlayUrls={contact.profilePictureOverlays}
        onlineBadge={isOnline && <OnlineStatusDot size={StatusDotSize.NORMAL} />}
      />
      <FlexCol
        flex={1}
        minWidth={0}
        minHeight={80}
        ml="base"
        my="small"
        justifyContent={contact.readMe ? 'flex-start' : 'center'}
      >
        <Flex minHeight={isOnline ? 24 : undefined} alignItems="center">
          <NickWithIcons
            user={contact}
            type="subtitle"
            hideNegativeAuthenticityStates
            showNickSwitchIcon={showNickSwitchIcon}
            onNickPress={onPress}
          />
          {isOnline && <CurrentChannelLink name={presence.currentOnlineChannelName} />}
        </Flex>
        {!isOnline && <LatestChannelLine contact={contact} />}
        {!isOnline && <Spacer size="tiny" />}
        <ReadMeLine contact={contact} />
      </FlexCol>
    </Flex>
  );
});

/** Links to the channel that the contact is in. Some members hide it. */
function CurrentChannelLink({ name }: { name: string | null }) {
  // Fetched before the early return, so that the order of the hooks stays the same when the name
  // appears or disappears.
  const i18n = useService($I18n);
  // A contact can be online without a channel name. For a hidden channel the name is "?", which is
  // shown as "?-Channel", while the link still receives "?".
  if (!name) return null;
  return (
    <Flex ml="small" maxWidth={100} flexShrink={0}>
      <ChannelLink name={name} type="tiny" state="highlighted" numberOfLines={1}>
        {name === '?' ? i18n.format(texts.hiddenChannel) : name}
      </ChannelLink>
    </Flex>
  );
}

/**
 * App bots get no such line even if a channel is known. With a channel but no time, the channel
 * name stands alone, without brackets.
 */
function LatestChannelLine({ contact: { isAppBot, latestOnlineChannelName, lastOnlineTime } }: { contact: Contact }) {
  if (isAppBot || !latestOnlineChannelName) return null;
  return (
    <Text type="tiny" state="tertiary" bold numberOfLines={1}>
      {latestOnlineChannelName}
      {lastOnlineTime && <LastOnline time={Number(lastOnlineTime)} />}
    </Text>
  );
}

/**
 * A component of its own, so that the time hook runs only for contacts that have a time. The
 * leading space and the brackets come from the text, and the normal weight undoes the bold of the
 * line around it.
 */
function LastOnline({ time }: { time: number }) {
  const text = useTimeText(i18n => i18n.format(texts.time, { time: formatLastOnline(time, i18n) }));
  return <span style={{ fontWeight: 'normal' }}>{text}</span>;
}

/**
 * Cut to at most 175 characters of text and a single line, which keeps long texts from making the
 * row higher.
 */
function ReadMeLine({ contact: { readMe } }: { contact: Contact }) {
  if (!readMe) return null;
  return (
    <FormattedTextPreview
      text={FormattedText.read(readMe)}
      textProps={{ state: 'secondary', numberOfLines: 1 }}
      maxTextLength={175}
    />
  );
}
