import { action, observable } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import { $UserAppGuard } from '../service-ids.ts';
import type { AppContext } from './use-app-context.ts';
import type { UserAppGuard } from './user-app-guard.ts';
import { isFromNowhere } from './user-app-sandbox.ts';

/** A page that hasn't spoken by then has probably not loaded. Browsers report `load` for their error pages, too. */
const SILENCE_MS = 15_000;

export interface AppsWebviewProps {
  appInstance: AppInstance;
  /** What the place tells the app beyond what every app knows. */
  context?: object;
  /** Takes the place of closing the app, for pages that end with more than their app. */
  onClose?: () => void;
  /** The app lies behind other content, where nobody could press a notice. */
  isBackdrop?: boolean;
}

/** Carries texts between an app and the page in its frame, and to nobody else. */
export class AppsWebviewModel {
  static readonly inject = [props, $UserAppGuard] as const;

  readonly dispose = Disposable.fn();

  frame: HTMLIFrameElement | undefined;
  /** Counts how often the page was loaded by the member's wish. */
  @observable accessor attempt = 0;
  @observable accessor isLate = false;
  /** The page has tried to take the keyboard. It isn't drawn until the member wants to go on. */
  @observable accessor isPaused = false;

  constructor(
    private readonly props: AppsWebviewProps,
    private readonly guard: UserAppGuard,
  ) {
    const listener = (event: MessageEvent<unknown>) => this.receive(event);
    window.addEventListener('message', listener);
    this.dispose.track(() => window.removeEventListener('message', listener));
  }

  /** Called with each new frame. Returns the function that lets go of it. */
  readonly attach = (frame: HTMLIFrameElement) => {
    const { appInstance: app } = this.props;
    this.frame = frame;
    const onTheft = () => this.setPaused(true);
    this.setLate(false);
    const stopWatching = app.isUserApp ? this.guard.watch(frame, { app, onTheft }) : undefined;
    const silence = disposableTimeout(SILENCE_MS, () => this.setLate(true));
    return () => {
      this.frame = undefined;
      silence.dispose();
      stopWatching?.();
    };
  };

  @action reload(): void {
    this.attempt++;
  }

  @action private setLate(isLate: boolean): void {
    this.isLate = isLate;
  }

  @action setPaused(isPaused: boolean): void {
    this.isPaused = isPaused;
  }

  /** The page has loaded, for the first time or anew. */
  init(context: AppContext): void {
    const { appInstance, context: ownContext } = this.props;
    const page = this.frame?.contentWindow;
    if (!page) {
      console.error('Something went wrong initializing app:', appInstance.appId);
      appInstance.close();
      return;
    }
    const target = isFromNowhere(appInstance) ? '*' : appInstance.origin;
    const poster = { postMessage: (text: string) => page.postMessage(text, target) };
    appInstance.initWebview(poster, { ...context, ...ownContext });
  }

  private receive({ source, origin, data }: MessageEvent<unknown>): void {
    const { appInstance } = this.props;
    const isOwnPage = source !== null && source === this.frame?.contentWindow;
    const expected = isFromNowhere(appInstance) ? 'null' : appInstance.origin;
    if (isOwnPage && origin === expected) appInstance.handleMessageEvent(data);
  }
}
