import { Disposable } from '#core/foundation/disposable.ts';
import type { LandingHistoryMessage, LandingPageMessage } from '#shared/landing-frame-message.ts';

declare global {
  interface Window {
    /** Messages that the landing page sent before the client was loaded, and the listener that collects them. */
    landingMessages?: MessageEvent[];
    keepLandingMessage?: (event: MessageEvent) => void;
  }
}

/**
 * The `<iframe>` with the landing pages. Without a stored login, the page shows it long before the client is loaded. It
 * must not be moved, because a moved `<iframe>` loads again. So the client is drawn above it and lets presses through.
 */
export class LandingFrame {
  readonly dispose = Disposable.fn();

  private readonly element: HTMLIFrameElement;

  constructor(page: string) {
    const shown = document.getElementById('landing-frame') as HTMLIFrameElement | null;
    this.element = shown ?? createFrame(page);
    if (!shown) document.body.prepend(this.element);

    const root = document.getElementById('root');
    for (const [name, value] of Object.entries(aboveFrameStyle)) root?.style.setProperty(name, value);
    this.dispose.track(() => {
      this.element.remove();
      for (const name of Object.keys(aboveFrameStyle)) root?.style.removeProperty(name);
    });
  }

  /** The URL of the page in the frame. Undefined if the page is from another origin. */
  get address(): string | undefined {
    try {
      return this.element.contentWindow?.location.href;
    } catch {
      return undefined;
    }
  }

  /** Calls the handler whenever a page has loaded, and at once if that has already happened. */
  onLoad(handle: () => void): void {
    this.element.addEventListener('load', handle);
    const page = this.element.contentDocument;
    if (page?.readyState === 'complete' && page.URL !== 'about:blank') handle();
  }

  /**
   * Calls the handler for every message of the landing page, including earlier ones. Messages from other windows are
   * ignored, because logins arrive this way.
   */
  onMessage(handle: (message: LandingPageMessage) => void): void {
    const read = ({ source, origin, data }: MessageEvent) => {
      if (source === this.element.contentWindow && origin === location.origin) handle(data);
    };
    window.addEventListener('message', read);
    this.dispose.track(() => window.removeEventListener('message', read));

    const { landingMessages = [], keepLandingMessage } = window;
    if (keepLandingMessage) window.removeEventListener('message', keepLandingMessage);
    window.landingMessages = undefined;
    landingMessages.forEach(read);
  }

  send(message: LandingHistoryMessage): void {
    this.element.contentWindow?.postMessage(message, location.origin);
  }
}

const aboveFrameStyle = { position: 'relative', 'z-index': '1', 'pointer-events': 'none' };

const createFrame = (page: string) =>
  Object.assign(document.createElement('iframe'), {
    id: 'landing-frame',
    title: 'Murvels',
    allow: 'otp-credentials',
    src: page,
  });
