/*
 * Lays out the contacts screen as a search bar above a content area that takes the remaining
 * height. Text changes go to the view model, whose derived state comes back and is handed to the
 * content together with the model itself. Submitting the form asks the model to open an exact
 * match.
 */
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { Form } from '#ui/controls/form.tsx';
import { SearchInput } from '#ui/controls/inputs/search-input.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { ContactsViewProps } from '../service-ids.ts';
import { ContactsViewContent } from './contacts-view-content.tsx';
import { ContactsViewModel } from './contacts-view-model.ts';

const texts = defineTexts({
  searchPlaceholder: { id: 'contacts.search.input.placeholder', de: 'Kontakt suchen', en: 'Search contact' },
});

/** The search field, with the member's contacts or the search results below it. */
export const ContactsView = createInjectedComponent(
  {
    name: 'ContactsView',
    model: ContactsViewModel,
    inject: { i18n: $I18n },
    props: declareProps<ContactsViewProps>(),
  },
  function ContactsView({ model, i18n }) {
    const { state } = model;
    // With tabs below, the shadow belongs under the tab bar.
    const isEdge = state.kind !== 'categorized';
    // The minimum height of 0 lets the column shrink below the height of its content, so that the
    // lists scroll inside it instead of stretching the screen. The search bar needs its position
    // and z-index because the content follows it and would otherwise be painted over its shadow.
    return (
      <FlexCol flex={1} minHeight={0} bg="contentBg">
        <FlexCol
          px="base"
          py="small"
          bg="contentBg"
          position="relative"
          zIndex={ZIndexLayer.OVERCONTENT}
          shadow={isEdge ? 'Shadow1' : undefined}
        >
          <Form onSubmit={() => model.handleSubmit()}>
            <SearchInput
              size="condensed"
              value={model.searchValue}
              onChange={({ value }) => model.updateSearchValue(value)}
              onFocus={() => model.handleSearchBarFocused()}
              placeholder={i18n.format(texts.searchPlaceholder)}
            />
          </Form>
        </FlexCol>
        <ContactsViewContent state={state} screen={model} />
      </FlexCol>
    );
  },
);
