import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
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
});

const emptyTitles: Partial<Record<ContactTab, MessageDescriptor>> = {
  friends: texts.noFriends,
  picora: texts.noMatches,
  mentees: texts.noMentees,
};

interface ContactsTabViewProps extends Pick<ContactsVirtualListProps, 'onContactClicked'> {
  tab: ContactTab;
}

export const ContactsTabView = createInjectedComponent(
  {
    name: 'ContactsTabView',
    inject: { i18n: $I18n, service: $ContactsService },
    props: declareProps<ContactsTabViewProps>(),
  },
  function ContactsTabView({ i18n, service, tab, onContactClicked }) {
    const contacts = service.getContactsForTab(tab);
    if (contacts.length === 0 && service.hasFailed(tab)) {
      return <FailureNotice onRetry={() => service.fetchContacts(tab)} />;
    }
    if (contacts.length === 0) {
      return (
        <EmptyState
          title={i18n.format(emptyTitles[tab] ?? texts.noContacts)}
          description={i18n.format(texts.makeContacts)}
          image={emptyPicture}
          imageWidth={69}
          imageHeight={63}
        />
      );
    }
    return <ContactsVirtualList contacts={contacts} contextMenuType={tab} onContactClicked={onContactClicked} />;
  },
);
