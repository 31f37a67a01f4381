/*
 * Sends `dragover` and `drop` events to a page or a field and checks whether the handler has
 * cancelled them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { refuseDroppedFiles } from './refuse-dropped-files.ts';

class Field extends EventTarget {
  type = 'file';
}

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ['a file beside any field is refused', new EventTarget(), 'Files', true],
  ['a field for files takes one', new Field(), 'Files', false],
  ['a text may be dropped anywhere', new EventTarget(), 'text/plain', false],
])('%s', (_what, page, type, isRefused) => {
  // The handler recognises a field with `instanceof`, so the global class must be the one that the
  // test instantiates.
  vi.stubGlobal('HTMLInputElement', Field);
  refuseDroppedFiles(page as never);
  for (const name of ['dragover', 'drop']) {
    // `preventDefault` has no effect on an event that isn't cancelable.
    const event = Object.assign(new Event(name, { cancelable: true }), { dataTransfer: { types: [type] } });
    page.dispatchEvent(event);
    expect(event.defaultPrevented).toBe(isRefused);
  }
});
