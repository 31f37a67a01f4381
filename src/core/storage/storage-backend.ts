import { deviceStorage } from '#shared/device-storage.ts';
import { readCookie, removeCookie, writeCookie } from './cookies.ts';

/** Determines whether a value is stored in local storage or in a cookie. */
export interface StoragePlace {
  readonly preferLocalStorage: boolean;
  readonly cookieDomain?: string;
  readonly cookieDays?: number;
}

/** Falls back to the other kind of storage, because the landing pages pass on values in cookies. */
export function readStored(id: string, { preferLocalStorage }: StoragePlace): string | undefined {
  const item = () => deviceStorage.getItem(id) ?? undefined;
  return preferLocalStorage ? (item() ?? readCookie(id)) : (readCookie(id) ?? item());
}

/** Writes the value to its own place and removes it from the other one. */
export function writeStored(id: string, text: string | undefined, place: StoragePlace): void {
  if (place.preferLocalStorage && text !== undefined) deviceStorage.setItem(id, text);
  else deviceStorage.removeItem(id);

  if (!place.preferLocalStorage && text !== undefined) writeCookie(id, text, place.cookieDomain, place.cookieDays);
  else removeCookie(id, place.cookieDomain);
}
