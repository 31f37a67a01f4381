import type { Event } from '../foundation/event-emitter.ts';
import type { AdsPort } from './ads-port.ts';

export type ShellPlatform = 'web' | 'ios' | 'android';

/** The interface to the device that the client runs on. In a browser, most functions have no effect. */
export interface NativeShell {
  readonly platform: ShellPlatform;
  readonly app: AppPort;
  readonly device: DevicePort;
  readonly keyboard: KeyboardPort;
  readonly webviewResize: WebviewResizePort;
  readonly statusBar: StatusBarPort;
  readonly screenOrientation: ScreenOrientationPort;
  readonly darkMode: DarkModePort;
  /** Undefined if push messages aren't supported, as in browsers. The member isn't asked for permission then. */
  readonly push?: PushPort;
  readonly analytics: AnalyticsPort;
  readonly crashReports: CrashReportsPort;
  readonly webviews: WebviewsPort;
  readonly notificationCards: NotificationCardsPort;
  readonly splashScreen: { hide(): Promise<void> };
  readonly badge: { isSupported(): Promise<boolean>; set(count: number): Promise<void> };
  readonly appReview: { request(): Promise<void> };
  /** Offers to save a login in the system's password manager. */
  readonly passwords: { offerToSave(login: { username: string; password: string }): Promise<void> };
  /** Returns the factor by which the member has enlarged texts in the system's settings. */
  readonly textZoom: { getPreferred(): Promise<number> };
  /** The kind of connection, such as "wifi", "cellular" or "none". */
  readonly network: { getConnectionType(): Promise<string> };
  readonly tracking: { getStatus(): Promise<string>; requestPermission(): Promise<void> };
  readonly ads: AdsPort;
  readonly photos: PhotosPort;
  readonly files: FilesPort;
  readonly clipboard: { write(text: string): Promise<void> };
  /** While enabled, the system doesn't allow screenshots. */
  readonly privacyScreen: { enable(): Promise<void>; disable(): Promise<void> };
}

interface AppPort {
  isActive(): Promise<boolean>;
  readonly onActiveChange: Event<[isActive: boolean]>;
  readonly onBackButton: Event;
  /** Emitted when the system opens a URL that belongs to the app. */
  readonly onUrlOpen: Event<[url: string]>;
  minimize(): Promise<void>;
}

interface DevicePort {
  getId(): Promise<string>;
  getInfo(): Promise<DeviceInfo>;
}

interface DeviceInfo {
  readonly osVersion: string;
  readonly manufacturer?: string;
  readonly model?: string;
}

interface KeyboardPort {
  show(): Promise<void>;
  hide(): Promise<void>;
  setResizeMode(mode: 'native' | 'none'): Promise<void>;
  setAccessoryBarVisible(visible: boolean): Promise<void>;
  setAppearance(appearance: 'dark' | 'light'): Promise<void>;
  readonly onWillShow: Event<[KeyboardFrame]>;
  readonly onDidShow: Event<[KeyboardFrame]>;
  readonly onWillHide: Event;
  readonly onDidHide: Event;
}

export interface KeyboardFrame {
  readonly height: number;
  /** True if the page has become smaller, so that the keyboard covers nothing. */
  readonly hasPageShrunk: boolean;
}

/** Use `pickPhotos` and `savePicture` instead, which also work in browsers. */
interface PhotosPort {
  requestPermissions(): Promise<{ readonly camera: string; readonly photos: string }>;
  /** Lets the member choose several pictures from the library. Rejects if the dialog is closed. */
  pickImages(): Promise<readonly PhotoFile[]>;
  /** Lets the member choose a picture from the library or take a new one. */
  getPhoto(prompt: PhotoPrompt): Promise<PhotoFile>;
  savePhoto(photo: { fileName: string; path: string }): Promise<void>;
}

export interface PhotoFile {
  readonly path: string;
  /** The file format, for example "png". */
  readonly format: string;
}

interface PhotoPrompt {
  readonly promptLabelHeader: string;
  readonly promptLabelPhoto: string;
  readonly promptLabelPicture: string;
  readonly promptLabelCancel: string;
}

interface FilesPort {
  /** Returns the content in base64. */
  readFile(path: string): Promise<string>;
  downloadFile(file: { url: string; directory: 'ExternalStorage'; path: string }): Promise<void>;
}

/** Controls whether the page gets smaller when the on-screen keyboard opens. */
interface WebviewResizePort {
  enable(): Promise<void>;
  disable(): Promise<void>;
}

interface StatusBarPort {
  /** Describes the background. The text gets the opposite shade. */
  setStyle(style: 'dark' | 'light'): Promise<void>;
  setBackgroundColor(color: string): Promise<void>;
}

interface ScreenOrientationPort {
  lockToPortrait(): Promise<void>;
  unlock(): Promise<void>;
  /** Emitted with the new orientation, for example "landscape-primary". */
  readonly onChange: Event<[type: string]>;
}

interface DarkModePort {
  isDark(): Promise<boolean>;
  readonly onChange: Event<[isDark: boolean]>;
}

export interface PushPort {
  checkPermission(): Promise<string>;
  requestPermission(): Promise<string>;
  /** Returns an empty string if the device can't receive push messages. */
  getToken(): Promise<string>;
  readonly onTokenReceived: Event<[token: string]>;
  /** Emitted with the data of a push message when the member has opened it. */
  readonly onOpened: Event<[data: unknown]>;
  removeDelivered(): Promise<void>;
  listChannels(): Promise<readonly string[]>;
  createChannel(channel: { id: string; name: string }): Promise<void>;
  deleteChannel(id: string): Promise<void>;
}

export interface AnalyticsPort {
  setEnabled(enabled: boolean): Promise<void>;
  setUserId(id: string): Promise<void>;
  setUserProperty(key: string, value: string | null): Promise<void>;
  logEvent(name: string, params: AnalyticsParams): Promise<void>;
}

export type AnalyticsParams = Readonly<Record<string, unknown>>;

interface CrashReportsPort {
  setUserId(id: string): Promise<void>;
  setCustomKey(key: string, text: string): Promise<void>;
  recordException(report: CrashReport): Promise<void>;
}

interface CrashReport {
  readonly message: string;
  readonly code?: string;
  readonly stacktrace: readonly StackFrame[];
}

export interface StackFrame {
  readonly functionName?: string;
  readonly fileName?: string;
  readonly lineNumber?: number;
  readonly columnNumber?: number;
}

interface WebviewLayout {
  readonly scale: number;
  readonly width: number;
  readonly height: number;
}

/** Chat apps in native views above the page. */
interface WebviewsPort {
  render(view: { url: string; data: WebviewLayout; initialState: WebviewState }): Promise<{ id: string }>;
  updateLayout(id: string, data: WebviewLayout): Promise<void>;
  setState(id: string, state: WebviewState): Promise<void>;
  destroy(id: string): Promise<void>;
  showContainer(): Promise<void>;
  hideContainer(): Promise<void>;
  updateContainerLayout(coords: { x: number; y: number; width: number; height: number }): Promise<void>;
  send(id: string, message: string): Promise<void>;
  /** Returns a JPEG picture in base64. */
  getSnapshot(id: string): Promise<string>;
  /** Moves the whole page up with the keyboard. */
  animateUp(heights: { keyboardHeight: number; safeAreaHeight: number }): Promise<void>;
  animateDown(): Promise<void>;
  readonly onLoad: Event<[id: string]>;
  readonly onMessage: Event<[id: string, payload: string]>;
  readonly onCrash: Event<[id: string]>;
}

export type WebviewState = 'active' | 'inactive';

/** Notifications drawn by the system above its own views. */
interface NotificationCardsPort {
  render(card: Readonly<Record<string, unknown>>): Promise<{ id: string }>;
  renderMentee(card: Readonly<Record<string, unknown>>): Promise<{ id: string }>;
  remove(id: string): Promise<void>;
  readonly onClicked: Event<[id: string]>;
  readonly onClosed: Event<[id: string]>;
}
