/**
 * The desktop edition, which shows the messenger in windows of its own and lends them this interface before the client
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
  /** Without a listener, all listeners of the type are removed. */
  removeEventListener(type: DesktopEventType, listener?: DesktopEventListener): void;
  sendEvent(type: string, data: unknown): void;
  sendClientEvent(type: string, text: string): void;
  executeSlashCommand(text: string): void;
  triggerAppReadiness(): void;
}

/** What the host knows when it opens the window. */
export interface DesktopPageData {
  readonly deviceToken?: string;
  readonly serverKey?: string;
  readonly deviceIdentifiers?: readonly string[];
  /** "ContactFilterSettings" opens those settings. */
  readonly route?: string;
  readonly conversationId?: string;
  /** The window is the narrow list beside the chat. */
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
