/*
 * Fills the place of a conversation list that has no rows with a picture, a title and, for some
 * lists, a hint. The `list` prop selects the texts from `contents`, and they are formatted during
 * rendering. The prop's type is derived from the keys of `contents`, so a new kind of list needs
 * just another entry there.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import emptyPicture from '#ui/pictures/empty.svg';

const texts = defineTexts({
  noConversations: { id: 'NO_CONVERSATIONS_TITLE', de: 'Keine Gespräche in Sicht.', en: 'No messages in sight.' },
  whereArchiveIs: {
    id: 'NO_CONVERSATIONS_MESSAGE',
    de: 'Über das Menü oben rechts kannst du deine archivierten Gespräche einsehen.',
    en: 'You can switch to your archived messages via the overflow menu in the top right corner.',
  },
  noUnreadMessages: {
    id: 'messenger.overview.no-unread-messages',
    de: 'Keine ungelesenen Nachrichten.',
    en: 'No unread messages.',
  },
  whereAllAre: {
    id: 'messenger.overview.where-all-messages-are',
    de: 'Über das Menü oben rechts kannst du wieder alle Nachrichten anzeigen.',
    en: 'You can show all messages again via the overflow menu in the top right corner.',
  },
  noArchivedConversations: {
    id: 'NO_ARCHIVED_CONVERSATIONS_TITLE',
    de: 'Keine archivierten Gespräche vorhanden.',
    en: 'No archived messages.',
  },
});

/**
 * Each entry holds the title first and then an optional description; the order matters because the
 * component destructures by position.
 */
const contents = {
  overview: [texts.noConversations, texts.whereArchiveIs],
  unread: [texts.noUnreadMessages, texts.whereAllAre],
  archive: [texts.noArchivedConversations],
} as const;

export function MessengerListEmptyState({ list }: { list: keyof typeof contents }) {
  const i18n = useService($I18n);
  // For 'archive' there is only one element, so `description` is undefined and the `&&` below
  // skips formatting it.
  const [title, description] = contents[list];
  return (
    <EmptyState
      title={i18n.format(title)}
      description={description && i18n.format(description)}
      image={emptyPicture}
      imageWidth={69}
      imageHeight={63}
    />
  );
}
