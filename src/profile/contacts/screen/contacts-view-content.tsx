/*
 * Chooses what appears below the search field by the kind of the state: a placeholder, a notice
 * that all contact types are off, or the tabs. A search doesn't replace the tabs but lays its
 * results over them. The tabs work directly with the screen's view model, whereas the results and
 * their loading or failed state come from the injected content model.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { ContactsVirtualList } from '../list/contacts-virtual-list.tsx';
import type { ContactsVirtualListProps } from '../service-ids.ts';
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
    if (state.kind === 'loading') return <ScreenPlaceholder />;
    if (state.kind === 'allContactsDisabled') {
      return (
        <EmptyState
          title={i18n.format(texts.disabledTitle)}
          description={i18n.format(texts.disabledText)}
          image={emptyPicture}
          imageWidth={69}
          imageHeight={63}
        />
      );
    }
    // The tabs stay mounted behind the search, so that they keep their scroll positions.
    const isSearching = state.kind === 'search';
    // The relative box is the frame that the absolute result layer fills. Hidden visibility keeps
    // the tabs laid out at their full size, which removing them from the layout wouldn't. If no
    // tab is visible, nothing is rendered behind the results, and a search still works.
    return (
      <FlexCol position="relative" flex={1} minHeight={0}>
        {screen.visibleTabs.length > 0 && (
          <FlexCol flex={1} minHeight={0} style={isSearching ? { visibility: 'hidden' } : undefined}>
            <ContactsTabs screen={screen} />
          </FlexCol>
        )}
        {isSearching && (
          <FlexCol position="absolute" inset={0}>
            <SearchResult model={model} searchText={state.searchValue} onContactClicked={screen.onContactClicked} />
          </FlexCol>
        )}
      </FlexCol>
    );
  },
);

/**
 * The click handler has the type that the list expects, so that everything except the model can be
 * spread into the list unchanged.
 */
interface SearchResultProps extends Pick<ContactsVirtualListProps, 'onContactClicked'> {
  model: ContactsViewContentModel;
  searchText: string;
}

/**
 * Reads the search values of the model here and not in the parent, so that new results concern
 * this part and leave the tabs behind it alone.
 */
const SearchResult = namedObserver<SearchResultProps>('ContactsSearchResult', ({ model, ...props }) => {
  const { searchContacts, searchAnswer, searchAgain } = model;
  const result = <ContactsVirtualList {...props} contacts={searchContacts} />;
  // Hits are shown at once, even if the lookup by nick is still running or has failed: one
  // matching contact is enough. Only an empty list has to wait for the answer, because until then
  // it doesn't prove that there is nobody with this name. A failed search can be repeated from
  // there.
  if (searchContacts.length > 0) return result;
  return (
    <AwaitAnswer answer={searchAnswer} onRetry={searchAgain}>
      {result}
    </AwaitAnswer>
  );
});
