/*
 * Offers the entries of the bottom bar in a dropdown and stores the choice in the registry. An
 * entry is identified by its title throughout: as option value, as key and as the value handed to
 * the registry.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { type NavBarItem, NavBarItemCategory } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { $NavBarRegistry } from '#shell/service-ids.ts';
import { Select } from '#ui/controls/select/select.tsx';
import { SelectDivider, SelectOption } from '#ui/controls/select/select-option.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { Text } from '#ui/text/text.tsx';
import { displayTexts } from './display-texts.ts';

/**
 * Shares its value space with the titles of the entries, so no entry may use this word as its
 * title.
 */
const dynamic = 'dynamic';

/** The first entries of the bottom bar have fixed positions. */
const FIXED_ITEMS = 3;

const isFavorite = ({ kind }: NavBarItem) => kind === 'favorite';
const titlesOf = (items: readonly NavBarItem[]) => items.map(({ title }) => title);

/** Lets the member choose the entry next to the menu in the bottom bar. */
export const MenuSettings = createInjectedComponent(
  { name: 'MenuSettings', inject: { i18n: $I18n, registry: $NavBarRegistry } },
  function MenuSettings({ i18n, registry }) {
    const { id } = useComposedId('menu-settings');
    // The order of this list matters, because the fixed entries are recognized by position alone.
    // The fourth item is the first that can be offered as an ordinary entry.
    const items = registry.getItems('bottom');
    const ordinary = items
      .slice(FIXED_ITEMS)
      .filter(item => item.category !== NavBarItemCategory.Murvels && !isFavorite(item));
    // Taken from the whole list, including the fixed positions. Since favourites are excluded from
    // the ordinary entries, none appears in both groups.
    const favorites = items.filter(isFavorite);
    // If the slot isn't dynamic, the dropdown shows the title of the slot's item, or an empty
    // value if there is none.
    const isDynamic = registry.getSelectedSlotType() === dynamic;
    const dynamicLabel = i18n.format(displayTexts.dynamicSlot);
    return (
      <FlexCol p="base" gap="large">
        <Text id={id} type="subtitle" bold>
          {i18n.format(displayTexts.menuSlot)}
        </Text>
        <Select
          value={isDynamic ? dynamic : (registry.getSlotItem()?.title ?? '')}
          onChange={({ value }) => registry.setSelectedSlotType(value)}
          optionToString={value => (value === dynamic ? dynamicLabel : value)}
          ariaLabelledBy={id}
        >
          <SelectOption value={dynamic}>{dynamicLabel}</SelectOption>
          <SelectDivider />
          {titlesOf(ordinary).map(title => (
            <SelectOption key={title} value={title}>
              {title}
            </SelectOption>
          ))}
          {favorites.length > 0 && <SelectDivider />}
          {titlesOf(favorites).map(title => (
            <SelectOption key={title} value={title}>
              {title}
            </SelectOption>
          ))}
        </Select>
      </FlexCol>
    );
  },
);
