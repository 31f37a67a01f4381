import { action, observable } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { $UserAppGuard } from '../service-ids.ts';
import type { AppContext } from './use-app-context.ts';
import type { UserAppGuard } from './user-app-guard.ts';
import { hasOpaqueOrigin } from './user-app-sandbox.ts';

/**
 * A page that hasn't sent a message after this time has probably failed to load. The `load` event doesn't help, because
 * browsers also send it for their error pages.
 */
const SILENCE_MS = 15_000;

/** Limits for apps made by members. More or longer messages would keep the client from doing anything else. */
const MAX_MESSAGES_PER_SECOND = 500;
const MAX_MESSAGE_LENGTH = 1_000_000;

/**
 * Why an app made by members is paused. After the first "theft" of the focus, the hidden frame keeps the state of the
 * app. A page that takes the focus of its hidden frame is removed, like one that sends too many messages.
 */
export type PauseReason = 'theft' | 'repeated theft' | 'overload';

export interface AppsWebviewProps {
  appInstance: AppInstance;
  /** Additional context for the app that depends on the place where it is shown. */
  context?: object;
  /** Called instead of closing the app, if closing the frame ends more than the app. */
  onClose?: () => void;
  /** True if the app is behind other content, where a notice couldn't be pressed. */
  isBackdrop?: boolean;
}

/** Passes messages between an app and the page in its frame. Ignores all other pages. */
export class AppsWebviewModel {
  static readonly inject = [props, $UserAppGuard] as const;

  readonly dispose = Disposable.fn();

  frame: HTMLIFrameElement | undefined;
  /** Increases with each reload requested by the member. */
  @observable accessor attempt = 0;
  @observable accessor isLate = false;
  /** Set after the page has attacked the client, until the member wants to continue. */
  @observable accessor pause: PauseReason | undefined;

  private messageCount = 0;
  private countedSince = 0;

  constructor(
    private readonly props: AppsWebviewProps,
    private readonly guard: UserAppGuard,
  ) {
    const listener = (event: MessageEvent<unknown>) => this.receive(event);
    window.addEventListener('message', listener);
    this.dispose.track(() => window.removeEventListener('message', listener));
  }

  /**
   * Called with each new frame. Returns a function that detaches it. If the frame has the focus then, the area around it
   * gets it, because the member has closed the app from inside.
   */
  readonly attach = (frame: HTMLIFrameElement) => {
    const { appInstance: app } = this.props;
    this.frame = frame;
    const onTheft = () => this.setPause(this.pause ? 'repeated theft' : 'theft');
    this.setLate(false);
    const stopWatching = app.isUserApp ? this.guard.watch(frame, { app, onTheft }) : undefined;
    const silence = disposableTimeout(SILENCE_MS, () => this.setLate(true));
    return () => {
      this.frame = undefined;
      silence.dispose();
      stopWatching?.();
      if (document.activeElement !== frame) return;
      frame.closest<HTMLElement>('[tabindex="-1"]')?.focus({ preventScroll: true });
    };
  };

  @action reload(): void {
    this.attempt++;
  }

  @action private setLate(isLate: boolean): void {
    this.isLate = isLate;
  }

  @action setPause(pause: PauseReason | undefined): void {
    this.pause = pause;
  }

  /** Called each time the page has loaded. */
  init(context: AppContext): void {
    const { appInstance, context: ownContext } = this.props;
    const page = this.frame?.contentWindow;
    if (!page) {
      console.error('Something went wrong initializing app:', appInstance.appId);
      appInstance.close();
      return;
    }
    const target = hasOpaqueOrigin(appInstance) ? '*' : appInstance.origin;
    const poster = { postMessage: (text: string) => page.postMessage(text, target) };
    appInstance.initWebview(poster, { ...context, ...ownContext });
  }

  private receive({ source, origin, data }: MessageEvent<unknown>): void {
    const { appInstance } = this.props;
    const isOwnPage = source !== null && source === this.frame?.contentWindow;
    const expected = hasOpaqueOrigin(appInstance) ? 'null' : appInstance.origin;
    if (!isOwnPage || origin !== expected) return;
    if (appInstance.isUserApp && this.isOverload(data)) this.setPause('overload');
    else appInstance.handleMessageEvent(data);
  }

  private isOverload(data: unknown): boolean {
    const now = performance.now();
    if (now - this.countedSince > 1000) {
      this.countedSince = now;
      this.messageCount = 0;
    }
    this.messageCount++;
    return (
      this.messageCount > MAX_MESSAGES_PER_SECOND || (typeof data === 'string' && data.length > MAX_MESSAGE_LENGTH)
    );
  }
}
