import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { ContactsVirtualList } from '../list/contacts-virtual-list.tsx';
import { ContactsTabs } from './contacts-tabs.tsx';
import { ContactsViewContentModel, type ContactsViewContentProps } from './contacts-view-content-model.ts';

const texts = defineTexts({
  disabledTitle: {
    id: 'contacts.allTabsDisabled.title',
    de: 'Du hast alle Kontakte deaktiviert.',
    en: "You've disabled all contacts.",
  },
  disabledText: {
    id: 'contacts.allTabsDisabled.description',
    de: 'Über das Einstellungsmenü (oben rechts) kannst du einzelne oder alle Kontaktarten wieder aktivieren.',
    en: 'Using the settings menu (top right), you can activate some or all contact types again.',
  },
});

export const ContactsViewContent = createInjectedComponent(
  {
    name: 'ContactsViewContent',
    model: ContactsViewContentModel,
    inject: { i18n: $I18n },
    props: declareProps<ContactsViewContentProps>(),
  },
  function ContactsViewContent({ model, i18n, state, screen }) {
    switch (state.kind) {
      case 'loading':
        return null;
      case 'search':
        return (
          <ContactsVirtualList
            contacts={model.searchContacts}
            searchText={state.searchValue}
            onContactClicked={screen.onContactClicked}
          />
        );
      case 'allContactsDisabled':
        return (
          <EmptyState
            title={i18n.format(texts.disabledTitle)}
            description={i18n.format(texts.disabledText)}
            image={emptyPicture}
            imageWidth={69}
            imageHeight={63}
          />
        );
      case 'categorized':
        return <ContactsTabs screen={screen} />;
      default:
        return failUnexpectedCase(state);
    }
  },
);
