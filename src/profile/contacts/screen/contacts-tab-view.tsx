import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { Flex } from '#ui/layout/box.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { Text } from '#ui/text/text.tsx';
import type { ContactTab } from '../contact-tab.ts';
import { ContactsVirtualList } from '../list/contacts-virtual-list.tsx';
import { $ContactsService, type ContactsVirtualListProps } from '../service-ids.ts';

const texts = defineTexts({
  noFriends: { id: 'contacts.empty.friends.title', de: 'Keine Freunde in Sicht!', en: 'No friends in sight!' },
  noMatches: { id: 'contacts.empty.picora.title', de: 'Keine Matches in Sicht!', en: 'No matches in sight!' },
  noMentees: { id: 'contacts.empty.mentees.title', de: 'Keine Mentees in Sicht!', en: 'No mentees in sight!' },
  noContacts: { id: 'contacts.empty.title', de: 'Keine Kontakte in Sicht!', en: 'No contacts in sight!' },
  makeContacts: {
    id: 'contacts.empty.description',
    de: 'Chatte in einem Channel oder spiele Picora, um neue Kontakte zu knüpfen.',
    en: 'Chat in a channel or play Picora to make new contacts.',
  },
  someMissing: {
    id: 'contacts.some-missing',
    de: 'Einige Kontakte konnten nicht geladen werden.',
    en: "Some contacts couldn't be loaded.",
  },
  retry: { id: 'contacts.some-missing.retry', de: 'Erneut versuchen', en: 'Try again' },
});

const emptyTitles: Partial<Record<ContactTab, MessageDescriptor>> = {
  friends: texts.noFriends,
  picora: texts.noMatches,
  mentees: texts.noMentees,
};

export interface ContactsTabViewProps extends Pick<ContactsVirtualListProps, 'onContactClicked'> {
  tab: ContactTab;
  isActive: boolean;
}

export const ContactsTabView = createInjectedComponent(
  {
    name: 'ContactsTabView',
    inject: { i18n: $I18n, service: $ContactsService },
    props: declareProps<ContactsTabViewProps>(),
  },
  function ContactsTabView({ i18n, service, tab, isActive, onContactClicked }) {
    const contacts = service.getContactsForTab(tab);
    const answer = service.answerFor(tab);
    const retry = () => service.fetchContacts(tab);
    if (contacts.length > 0) {
      return (
        <ContactsVirtualList
          contacts={contacts}
          contextMenuType={tab}
          isTabActive={isActive}
          header={answer === 'failed' && <IncompleteListsNotice onRetry={retry} />}
          onContactClicked={onContactClicked}
        />
      );
    }
    return (
      <AwaitAnswer answer={answer} onRetry={retry}>
        <EmptyState
          title={i18n.format(emptyTitles[tab] ?? texts.noContacts)}
          description={i18n.format(texts.makeContacts)}
          image={emptyPicture}
          imageWidth={69}
          imageHeight={63}
        />
      </AwaitAnswer>
    );
  },
);

/** Shown above the contacts when one of the lists couldn't be loaded. */
function IncompleteListsNotice({ onRetry }: { onRetry: () => void }) {
  const i18n = useService($I18n);
  return (
    <Flex px="base" pb="base" gap="small" flexWrap="wrap" ariaRole="alert">
      <Text type="body2" state="secondary">
        {i18n.format(texts.someMissing)}
      </Text>
      <Text type="body2" state="highlighted" underline onPress={onRetry}>
        {i18n.format(texts.retry)}
      </Text>
    </Flex>
  );
}
