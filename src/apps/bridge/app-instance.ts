import { action, observable, observableRef } from 'mobx';
import type { AppDataEventInput } from '#connection/schema.generated.ts';
import type { EvergreenData } from '../evergreen/evergreen-data.ts';
import type { AppData } from './app-data.ts';
import { getAppName } from './app-name.ts';
import { asRecord, asText, parseRecord } from './read-record.ts';

/** An event sent by an app's page. All fields except the first two are defined by the page and unchecked. */
export interface ClientEvent {
  readonly appId: string;
  /** Undefined for the page's message that it is ready. */
  readonly name?: string;
  readonly [field: string]: unknown;
}

/** Posts messages from the client to an app's page. */
interface AppPoster {
  postMessage(text: string): void;
}

/** The functions that an app calls on its host. */
export interface AppInstanceCallbacks {
  onAppClose(appId: string): void;
  sendAppEvent(event: AppDataEventInput): void;
  sendControlPlaneEvent(event: AppDataEventInput): void;
  executeSlashCommand(text: string, app: AppInstance): void;
  handleClientEvent(app: AppInstance, event: ClientEvent): void;
  playSound(app: AppInstance, url: string): void;
  logFirebaseEvent(name: string, jsonParams: string): void;
  setFirebaseUserProperty(name: string, value: string | null): void;
}

interface ClientData {
  readonly nick: string;
  readonly version: string;
}

type PageMessage = Readonly<Record<string, unknown>>;
export type AppState = 'active' | 'background';

/** Events that a page hasn't fetched after this time are dropped. */
const EVENT_LIFETIME_MS = 60_000;

/** The client closes these apps when their pages report that they are done. */
const selfClosingApps = ['NickSwitchApp', 'NickHistoryApp'];

/**
 * An open app, and the client's side of the communication with its page. Both sides first exchange ids; afterwards only
 * messages with the page's id are accepted.
 */
export class AppInstance {
  readonly appId: string;
  readonly channelName: string | null;
  readonly isUserApp: boolean;
  readonly isGlobalApp: boolean;
  /** The service's key for a global app. Undefined for apps of a channel. */
  readonly globalAppKey: string | undefined;
  readonly securityIdFromClient = createSecurityId();
  /** The app's name for members. Unlike the title, the page can't change it. */
  readonly name: string;

  @observableRef accessor data: AppData;
  @observable accessor title = 'App';
  /** True if the page adapts to any size. */
  @observable accessor isResponsive: boolean | undefined;
  @observable accessor nonChannelApp = false;
  /** True once the page has sent its first message with its id. */
  @observable accessor isInitialized = false;
  @observable accessor appReady = false;

  private readonly config: PageMessage;
  private securityIdFromApp: string | undefined;
  private poster: AppPoster | undefined;
  private currentAppState: AppState = 'active';
  private eventQueue: { readonly text: string; readonly queuedAt: number }[] = [];

  /** The requests that a page may send, by command. */
  private readonly commands = new Map<string, (message: PageMessage) => void>([
    ['onAppReady', () => this.handleReady()],
    ['setTitle', ({ title }) => this.setTitle(title)],
    ['setResizable', ({ resizable }) => this.setResizable(resizable)],
    ['setFrameVisible', () => {}], // still sent by older pages
    ['setSize', size => this.setSize(size)],
    ['sendEventToServer', event => this.sendToServer(event)],
    ['sendChatServerEvent', event => this.callbacks.sendControlPlaneEvent(this.toServerEvent(event))],
    ['executeSlashCommand', ({ cmd }) => ifText(cmd, text => this.callbacks.executeSlashCommand(text, this))],
    ['sendEventToClient', event => this.handleClientEvent(event)],
    ['playSound', ({ url }) => ifText(url, address => this.callbacks.playSound(this, address))],
    ['close', () => this.close()],
    [
      'logFirebaseEvent',
      ({ name, jsonParams }) => ifText(name, text => this.callbacks.logFirebaseEvent(text, asText(jsonParams) ?? '')),
    ],
    [
      'setFirebaseUserProperty',
      ({ name, value }) =>
        ifText(name, property => this.callbacks.setFirebaseUserProperty(property, asText(value) ?? null)),
    ],
  ]);

  constructor(
    data: AppData,
    private readonly client: ClientData,
    private readonly callbacks: AppInstanceCallbacks,
  ) {
    this.data = data;
    this.appId = data.appId;
    this.channelName = data.channelName;
    this.isUserApp = data.isUserApp;
    this.config = asRecord(parseRecord(data.pageData)?.config) ?? {};
    this.isGlobalApp = this.config.globalApp === true || data.isGlobalApp;
    this.globalAppKey = asText(asRecord(this.config.globalAppBar)?.appKey);
    this.name = asText(this.config.globalAppName) || asText(this.config.appTitle) || 'App';
    this.updateConfig();
  }

  /** Distinguishes this instance from every other opening of the same app. */
  get uniqueId(): string {
    return `${this.appId}_${this.securityIdFromClient}`;
  }

  /** 0 if the app has no fixed width. */
  get displayWidth(): number {
    const { display } = this.data;
    return 'width' in display ? display.width : 0;
  }

  get displayHeight(): number {
    const { display } = this.data;
    return 'height' in display ? display.height : 0;
  }

  /** "fill" if the app uses all the space it gets, "scaled" if it has a fixed size and is scaled to fit. */
  get displayType(): 'fill' | 'scaled' {
    const { __typename: kind } = this.data.display;
    const isFlexible = kind === 'AppDisplayHeaderbar' || kind === 'AppDisplayPopup';
    return isFlexible || !this.displayWidth || !this.displayHeight ? 'fill' : 'scaled';
  }

  /** The origin of the page. Messages are only sent to and accepted from this origin. */
  get origin(): string {
    return this.data.origin;
  }

  getLoaderUrl(background: string): string {
    return `${this.data.loaderUrl}&bg=${background}#sessionId=${this.securityIdFromClient}`;
  }

  /** Called each time the page has loaded. A page that reloads needs all data again. */
  @action initWebview(poster: AppPoster, context: object): void {
    this.poster = poster;
    this.updateConfig();
    const { appId, securityIdFromClient, title, isResponsive: responsive } = this;
    const { channelName: channel, pageData, contentUrl: url } = this.data;
    const { nick, version } = this.client;
    const greeting = { appId, securityIdFromClient, title, responsive, nick, channel, version, pageData, url, context };
    poster.postMessage(JSON.stringify({ command: 'initBridge', ...greeting }));
  }

  /** Queues the event until the page is ready. */
  sendEventToWebview(key: string, data: unknown): void {
    const { securityIdFromClient } = this;
    const text = JSON.stringify({ command: 'sendEvent', securityIdFromClient, key, data });
    this.eventQueue.push({ text, queuedAt: Date.now() });
    this.processEvents();
  }

  updateEvergreenData(data: EvergreenData): void {
    this.sendEventToWebview('EVERGREEN_DATA_CHANGE', { type: 'EVERGREEN_DATA_CHANGE', data });
  }

  updateVisibleStatus(state: AppState): void {
    if (state === this.currentAppState) return;
    this.currentAppState = state;
    this.sendEventToWebview('APP_STATE_CHANGE', { type: 'APP_STATE_CHANGE', isActive: state });
  }

  updateOrientation(orientation: 'landscape' | 'portrait'): void {
    this.sendEventToWebview('ORIENTATION_CHANGE', { type: 'ORIENTATION_CHANGE', orientation });
  }

  @action handleMessageEvent(text: unknown): void {
    const message = parseRecord(text);
    if (!message) {
      console.error('Invalid event', text);
      return;
    }
    const { command, securityIdFromClient, securityIdFromApp } = message;
    if (command === 'onAppInit' && securityIdFromClient === this.securityIdFromClient) {
      this.securityIdFromApp = asText(securityIdFromApp);
      this.isInitialized = true;
      return;
    }
    if (!securityIdFromApp || securityIdFromApp !== this.securityIdFromApp) return;
    const run = this.commands.get(String(command));
    if (run) run(message);
    else console.warn('unknown command', command);
  }

  @action close(): void {
    const { appId, channelName, config } = this;
    this.callbacks.onAppClose(appId);
    const eventValue = String(config.sessionId ?? 0);
    this.callbacks.sendControlPlaneEvent({ appId, channelName, eventKey: 'closed', eventValue });
  }

  @action('updateAppConfig') private updateConfig(): void {
    const { responsive, nonChannelApp } = this.config;
    this.title = this.name;
    this.isResponsive = typeof responsive === 'boolean' ? responsive : undefined;
    this.nonChannelApp = nonChannelApp === true;
  }

  private processEvents(): void {
    if (!this.appReady || !this.poster) return;
    const events = this.eventQueue;
    this.eventQueue = [];
    for (const { text, queuedAt } of events) {
      if (Date.now() - queuedAt < EVENT_LIFETIME_MS) this.poster.postMessage(text);
    }
  }

  private handleReady(): void {
    this.appReady = true;
    this.callbacks.handleClientEvent(this, { appId: this.appId, type: 'onAppReady' });
    this.processEvents();
  }

  @action('setTitle') private setTitle(title: unknown): void {
    ifText(title, text => {
      this.title = text;
    });
  }

  @action('setResizable') private setResizable(resizable: unknown): void {
    this.isResponsive = resizable === true;
  }

  private setSize({ width, height }: PageMessage): void {
    const size = { ...(isSize(width) && { width }), ...(isSize(height) && { height }) };
    this.data = { ...this.data, display: { ...this.data.display, ...size } };
  }

  private sendToServer(event: PageMessage): void {
    console.debug('App event', event.key, event.data); // helps the developers of apps
    this.callbacks.sendAppEvent(this.toServerEvent(event));
  }

  private toServerEvent({ key, data }: PageMessage): AppDataEventInput {
    const { appId, channelName } = this;
    return { appId, channelName, eventKey: String(key), eventValue: asText(data) };
  }

  private handleClientEvent({ key, data }: PageMessage): void {
    const { appId } = this;
    if (key === 'CLOSE_APP' && selfClosingApps.includes(getAppName(appId))) this.callbacks.onAppClose(appId);
    this.callbacks.handleClientEvent(this, { ...parseRecord(data), name: String(key), appId });
  }
}

const isSize = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value) && value >= 0;

function ifText(value: unknown, use: (text: string) => void): void {
  if (typeof value === 'string') use(value);
}

/** Returns nine random characters that no other page can guess. */
function createSecurityId(): string {
  return Array.from(crypto.getRandomValues(new Uint8Array(9)), byte => (byte % 36).toString(36)).join('');
}
