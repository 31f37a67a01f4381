/*
 * Replaces the browser's window measures with stubs, plays a series of window states against the
 * keyboard detection, and compares the events it emits with expected texts. Each case starts from
 * a window 400 px wide and 800 px high.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createBrowserKeyboard } from './browser-keyboard.ts';

afterEach(() => {
  vi.unstubAllGlobals();
});

interface Window {
  readonly width?: number;
  /** Height of the visible part of the page. */
  readonly visible: number;
  /**
   * Height of the page itself. If left out, it equals `visible`, as when the keyboard shrinks the
   * page.
   */
  readonly page?: number;
  readonly scale?: number;
  readonly typing?: boolean;
}

const atRest: Window = { visible: 800 };

// Heights are the loss against 800 px: 500 visible gives 300, then 450 gives 350. The address bar
// takes only 56 px, and the zoomed page still accounts for its full height, as 400 × 2 = 800.
test.each<[string, Window[], string[]]>([
  ['a keyboard that shrinks the page', [{ visible: 500, page: 500 }, atRest], ['300 px, room made', 'hidden']],
  ['a keyboard laid over the page', [{ visible: 500, page: 800 }, atRest], ['300 px, page covered', 'hidden']],
  ['a keyboard that grows', [{ visible: 500 }, { visible: 450 }], ['300 px, room made', '350 px, room made']],
  ['an address bar', [{ visible: 744 }, atRest], []],
  ['a zoomed page', [{ visible: 400, page: 800, scale: 2 }], []],
  ['a turned phone', [{ width: 800, visible: 360 }], []],
  ['a split screen while nobody types', [{ visible: 400, typing: false }], []],
])('detects the on-screen keyboard: %s', (_name, windows, expected) => {
  const viewport = Object.assign(new EventTarget(), { height: 800, scale: 1 });
  const show = ({ width = 400, visible, page = visible, scale = 1, typing = true }: Window) => {
    Object.assign(viewport, { height: visible, scale });
    vi.stubGlobal('innerWidth', width);
    vi.stubGlobal('innerHeight', page);
    vi.stubGlobal('document', { activeElement: { matches: () => typing } });
  };
  vi.stubGlobal('visualViewport', viewport);
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  show(atRest);

  const seen: string[] = [];
  const keyboard = createBrowserKeyboard();
  keyboard.onWillShow.sub(({ height, hasPageShrunk }) => {
    seen.push(`${height} px, ${hasPageShrunk ? 'room made' : 'page covered'}`);
  });
  keyboard.onDidHide.sub(() => seen.push('hidden'));
  for (const each of windows) {
    // The measures must change before the event, because listeners run synchronously while it is
    // dispatched.
    show(each);
    viewport.dispatchEvent(new Event('resize'));
  }
  expect(seen).toEqual(expected);
});
