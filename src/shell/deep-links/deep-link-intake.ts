import type { Environment } from '#core/environment/environment.ts';
import { decodeUriText } from '#core/foundation/decode-uri-text.ts';
import type { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { type DeepLink, isDeepLinkType } from './deep-link.ts';

const addressForm = /murvels:\/\/([^/]+)(?:\/(.*))?/;

export function parseDeepLinkUrl(url: string): DeepLink | undefined {
  const [, type, target] = addressForm.exec(url) ?? [];
  return isDeepLinkType(type) ? { type, target: target && decodeUriText(target) } : undefined;
}

/** Parses the data of a push message. Undefined if it contains no valid link. */
export function parsePushData(data: unknown): DeepLink | undefined {
  const { DeeplinkType: type, LinkTarget: target } = (data ?? {}) as Record<string, unknown>;
  return isDeepLinkType(type) && typeof target === 'string' ? { type, target } : undefined;
}

/** Calls the handler for every link that the operating system opens in the app. */
export function listenForAppUrlOpen({ app }: NativeShell, handler: (link: DeepLink) => void): Disposable {
  return app.onUrlOpen.sub(url => {
    const link = parseDeepLinkUrl(url);
    if (link) handler(link);
  });
}

/** Returns a parameter of the page's URL and removes it from there. */
export function takeQueryParam({ history }: Environment, name: string): string | undefined {
  const query = new URLSearchParams(history.location.search);
  const value = query.get(name);
  if (value === null) return undefined;
  query.delete(name);
  const search = String(query);
  history.replace({ search: search && `?${search}` });
  return value;
}
