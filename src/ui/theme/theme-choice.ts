import { createContext, useContext } from 'react';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { darkTheme, lightTheme, type Theme } from './themes.ts';

export type ThemeChoice = 'light' | 'dark' | 'system';

/** The theme chosen on this device. Unknown values count as "system". */
export const themeStorageKey = StorageKey.withJsonSerializer<unknown>({ name: 'theme' });
export const accentStorageKey = StorageKey.withJsonSerializer<unknown>({ name: 'accent' });

export function chosenBaseTheme(storage: LocalStorage, isSystemDark: boolean): Theme {
  const choice = storage.getEntry(themeStorageKey).get();
  const isDark = choice === 'dark' || (choice !== 'light' && isSystemDark);
  return isDark ? darkTheme : lightTheme;
}

export const ThemeUpdateContext = createContext<(theme: Theme) => void>(() => {});

/** Returns a function that changes the theme of the whole client. */
export const useSetTheme = () => useContext(ThemeUpdateContext);
