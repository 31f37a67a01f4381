/**
 * The interface of the desktop edition, which shows the messenger in its own windows. It is available before the client
 * starts.
 */
export interface DesktopHost {
  readonly client: DesktopHostClient;
  executeOpenMessengerSlashCommand(conversationId?: string): void;
  executeOpenProfileSlashCommand(nick: string): void;
  executeAuthenticityInfoSlashCommand(nick: string): void;
}

interface DesktopHostClient {
  readonly pageData: DesktopPageData;
  addEventListener(type: DesktopEventType, listener: DesktopEventListener): void;
  /** Without a listener, removes all listeners of this type. */
  removeEventListener(type: DesktopEventType, listener?: DesktopEventListener): void;
  sendEvent(type: string, data: unknown): void;
  sendClientEvent(type: string, text: string): void;
  executeSlashCommand(text: string): void;
  triggerAppReadiness(): void;
}

/** Data that the desktop edition passes to a new window. */
export interface DesktopPageData {
  readonly deviceToken?: string;
  readonly serverKey?: string;
  readonly deviceIdentifiers?: readonly string[];
  /** "ContactFilterSettings" opens these settings. */
  readonly route?: string;
  readonly conversationId?: string;
  /** True if the window is the narrow list next to the chat. */
  readonly isSidebarOverview?: boolean;
}

export type DesktopEventType =
  'connected' | 'disconnected' | 'switchToConversation' | 'openContactFilterSettings' | 'channelDesign';

export type DesktopEventListener = (event: { readonly data?: unknown }) => void;

declare global {
  interface Window {
    messengerSystemAppInterface?: DesktopHost;
  }
}
