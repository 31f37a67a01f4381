import { expect, test } from 'vitest';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { NavBarItem } from '#core/modules/nav-bar-item.ts';
import { ViewId } from '#core/modules/view-id.ts';
import { chooseBottomBarItems, getMenuBadge } from './bottom-bar-items.ts';

defineTexts({ contacts: { id: 'test.contacts', de: 'Kontakte', en: 'Contacts' } });

const slotPriorities: Readonly<Record<string, number>> = { Spiel: 2, Aufgaben: 1 };

const entry = (title: string, badge?: number): NavBarItem => ({
  kind: 'view',
  category: 'Meet',
  title,
  badge,
  icon: () => null,
  view: new ViewId(title),
  slotPriority: slotPriorities[title],
  priority: 1,
});
const entries = (titles: string) => titles.split(' ').map(title => entry(title));

test.each([
  ['the fourth entry if there are only four', 'A B C D', 'Spiel', undefined, 'A B C D'],
  ['the chosen entry', 'A B C D Spiel E', 'E', undefined, 'A B C E'],
  ['the entry that was chosen in another language', 'A B C D Spiel Contacts', 'Kontakte', undefined, 'A B C Contacts'],
  ['the game if the chosen entry doesn’t exist', 'A B C Aufgaben Spiel', 'gone', undefined, 'A B C Spiel'],
  ['the quests if the game doesn’t exist either', 'A B C D Aufgaben', 'Spiel', undefined, 'A B C Aufgaben'],
  ['no entry if none of them exists', 'A B C D E', 'Spiel', undefined, 'A B C'],
  ['no entry if the chosen one is in the bar anyway', 'A B C D E', 'B', undefined, 'A B C'],
  ['the next entry if none has been opened from the menu yet', 'A B C D E', 'dynamic', undefined, 'A B C D'],
  ['the last entry opened from the menu', 'A B C D E', 'dynamic', 'E', 'A B C E'],
  ['the next entry if the last opened one is now in the bar anyway', 'A B C D E', 'dynamic', 'B', 'A B C D'],
  ['the last opened entry even if its feature no longer provides it', 'A B C D E', 'dynamic', 'F', 'A B C F'],
])('the slot next to the menu shows %s', (_case, titles, slotType, dynamicTitle, shown) => {
  const items = chooseBottomBarItems(entries(titles), slotType, dynamicTitle ? entry(dynamicTitle) : undefined);
  expect(items.map(({ title }) => title).join(' ')).toBe(shown);
});

test("an entry opened from the menu keeps its badge, and the menu's badge counts the rest", () => {
  const items = [entry('A', 1), entry('B'), entry('C'), entry('D', 40), entry('E', 50), entry('F', 7)];
  const shown = chooseBottomBarItems(items, 'dynamic', entry('F', 3));
  expect(shown.at(-1)).toMatchObject({ title: 'F', badge: 7 });
  expect(getMenuBadge(items, shown)).toBe('90');

  const withoutF = items.slice(0, -1);
  expect(chooseBottomBarItems(withoutF, 'dynamic', entry('F', 3)).at(-1)?.badge).toBeUndefined();
});
