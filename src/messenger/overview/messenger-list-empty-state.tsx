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
  noArchivedConversations: {
    id: 'NO_ARCHIVED_CONVERSATIONS_TITLE',
    de: 'Keine archivierten Gespräche vorhanden.',
    en: 'No archived messages.',
  },
});

export function MessengerListEmptyState({ isArchivedView }: { isArchivedView: boolean }) {
  const i18n = useService($I18n);
  return (
    <EmptyState
      title={i18n.format(isArchivedView ? texts.noArchivedConversations : texts.noConversations)}
      description={isArchivedView ? undefined : i18n.format(texts.whereArchiveIs)}
      image={emptyPicture}
      imageWidth={69}
      imageHeight={63}
    />
  );
}
