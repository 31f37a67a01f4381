import { createRef } from 'react';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AppInstance } from '../bridge/app-instance.ts';
import type { AppContext } from './use-app-context.ts';
import { isFromNowhere } from './user-app-sandbox.ts';

export interface AppsWebviewProps {
  appInstance: AppInstance;
  /** What the place tells the app beyond what every app knows. */
  context?: object;
}

/** Carries texts between an app and the page in its frame, and to nobody else. */
export class AppsWebviewModel {
  static readonly inject = [props] as const;

  readonly dispose = Disposable.fn();
  readonly iframeRef = createRef<HTMLIFrameElement>();

  constructor(private readonly props: AppsWebviewProps) {
    const listener = (event: MessageEvent<unknown>) => this.receive(event);
    window.addEventListener('message', listener);
    this.dispose.track(() => window.removeEventListener('message', listener));
  }

  /** The page has loaded, for the first time or anew. */
  init(context: AppContext): void {
    const { appInstance, context: ownContext } = this.props;
    const page = this.iframeRef.current?.contentWindow;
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
    const isOwnPage = source !== null && source === this.iframeRef.current?.contentWindow;
    const expected = isFromNowhere(appInstance) ? 'null' : appInstance.origin;
    if (isOwnPage && origin === expected) appInstance.handleMessageEvent(data);
  }
}
