import type { DesktopEventListener, DesktopEventType, DesktopHost, DesktopPageData } from './desktop-host.ts';

/**
 * Window messages with which a test simulates the desktop edition. The client posts a "call" for every function that it
 * calls, and the test posts an "event". The initial data must be stored in `desktopPageData` before the page loads.
 */
export type DesktopMessage =
  | { readonly desktop: 'call'; readonly name: string; readonly args: readonly unknown[] }
  | { readonly desktop: 'event'; readonly name: DesktopEventType; readonly data?: unknown };

declare global {
  interface Window {
    desktopPageData?: DesktopPageData;
  }
}

export function createSimulatedDesktopHost(isSidebarOverview: boolean): DesktopHost {
  const listeners = new Map<DesktopEventType, Set<DesktopEventListener>>();
  window.addEventListener('message', ({ source, data }: MessageEvent<DesktopMessage | undefined>) => {
    if (source !== window || data?.desktop !== 'event') return;
    for (const listener of listeners.get(data.name) ?? []) listener({ data: data.data });
  });

  const call =
    (name: string) =>
    (...args: unknown[]) =>
      window.postMessage({ desktop: 'call', name, args } satisfies DesktopMessage, location.origin);

  return {
    client: {
      pageData: { ...window.desktopPageData, isSidebarOverview },
      addEventListener(type, listener) {
        listeners.set(type, (listeners.get(type) ?? new Set()).add(listener));
      },
      removeEventListener(type, listener) {
        if (listener) listeners.get(type)?.delete(listener);
        else listeners.delete(type);
      },
      sendEvent: call('sendEvent'),
      sendClientEvent: call('sendClientEvent'),
      executeSlashCommand: call('executeSlashCommand'),
      triggerAppReadiness: call('triggerAppReadiness'),
    },
    executeOpenMessengerSlashCommand: call('executeOpenMessengerSlashCommand'),
    executeOpenProfileSlashCommand: call('executeOpenProfileSlashCommand'),
    executeAuthenticityInfoSlashCommand: call('executeAuthenticityInfoSlashCommand'),
  };
}
