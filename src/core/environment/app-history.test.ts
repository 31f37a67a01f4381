import { expect, test, vi } from 'vitest';
import { AppHistory } from './app-history.ts';

type PageEntry = { state: unknown; address: string };

/** A tab's own history, which outlives the page it shows. */
class Tab {
  entries: PageEntry[];
  position = 0;
  private listeners: ((event: { state: unknown }) => void)[] = [];

  constructor(address: string) {
    this.entries = [{ state: null, address }];
  }

  open() {
    this.listeners = [];
    const tab = this;
    const write = (position: number) => (state: unknown, _title: string, address: string) => {
      const { origin, pathname, search, hash } = new URL(address);
      expect(origin).toBe('https://chat.example.org');
      tab.position += position;
      tab.entries = [
        ...tab.entries.slice(0, tab.position),
        { state: structuredClone(state), address: pathname + search + hash },
      ];
    };
    const page = {
      history: {
        get state() {
          return tab.current.state;
        },
        pushState: write(1),
        replaceState: write(0),
        back: () => this.go(-1),
      },
      get location() {
        return new URL(`https://chat.example.org${tab.current.address}`);
      },
      addEventListener: (_type: string, listener: (event: { state: unknown }) => void) => this.listeners.push(listener),
    };
    return { page, history: new AppHistory(page as unknown as Window) };
  }

  get current(): PageEntry {
    return this.entries[this.position]!;
  }

  go(delta: number) {
    this.position += delta;
    for (const listener of this.listeners) listener({ state: this.current.state });
  }
}

test('each place has an address that brings it back after a reload and by the browser’s buttons', () => {
  const tab = new Tab('/channel/Flirt%20%26%20Fun?app=Quiz');
  const first = tab.open().history;
  expect(first.location).toMatchObject({ pathname: '/channel/Flirt & Fun', search: '?app=Quiz' });

  const seen: string[] = [];
  first.listen(({ pathname }) => seen.push(pathname));
  first.push({ pathname: '/profile/Käthe #1', search: '', state: { tab: 'photos' } });
  expect(seen).toEqual(['/profile/Käthe #1']);
  expect(tab.current.address).toBe('/profile/K%C3%A4the%20%231');

  const second = tab.open().history;
  expect(second.location).toMatchObject({ pathname: '/profile/Käthe #1', state: { tab: 'photos' } });
  expect(second.index).toBe(1);
  second.goBack();
  expect(second.location.pathname).toBe('/channel/Flirt & Fun');
  expect(second.index).toBe(0);
});

test('entries that others put into the page’s history change nothing', () => {
  const tab = new Tab('/');
  const { page, history } = tab.open();
  page.history.pushState({ stepId: 'nick' }, '', 'https://chat.example.org/');
  page.history.pushState({ stepId: 'photo' }, '', 'https://chat.example.org/');
  const seen: unknown[] = [];
  history.listen(location => seen.push(location));
  tab.go(-1);
  expect(seen).toEqual([]);
  history.replace({ pathname: '/messenger' });
  expect(history.index).toBe(0);
  expect(tab.current.address).toBe('/messenger');
});

test('a place that the page refuses to remember is reached all the same', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const tab = new Tab('/');
  const { history } = tab.open();
  const listener = vi.fn();
  history.listen(listener);
  history.push({ pathname: '/messenger', state: () => 'cannot be cloned' });
  expect(listener).toHaveBeenCalledWith(expect.objectContaining({ pathname: '/messenger' }));
  expect(error).toHaveBeenCalledTimes(1);
  error.mockRestore();
});

test.each([
  ['//evil.example', '//evil.example'],
  ['/100%', '/100%25'],
])('the typed address %s stays on the page', (typed, shown) => {
  const tab = new Tab(typed);
  expect(tab.open().history.location.pathname).toBe(typed);
  expect(tab.current.address).toBe(shown);
});

test('inside an app the list alone is the history', () => {
  const history = new AppHistory();
  history.push({ pathname: '/a' });
  history.push({ pathname: '/b', state: () => 'anything' });
  history.goBack();
  history.push({ pathname: '/c' });
  history.goBack();
  expect([history.index, history.location.pathname]).toEqual([1, '/a']);
  history.goBack();
  history.goBack();
  expect([history.index, history.location.pathname]).toEqual([0, '/']);
});

test('after a logout no way leads back to the places before it', () => {
  const tab = new Tab('/messenger');
  const { history } = tab.open();
  history.push({ pathname: '/profile/Anna', state: { draft: 'geheim' } });
  history.push({ pathname: '/settings' });
  history.forget();
  expect(history.location).toMatchObject({ pathname: '/', state: undefined });

  tab.go(-1);
  expect(history.location).toMatchObject({ pathname: '/', state: undefined });
  tab.go(-1);
  expect(tab.open().history.location).toMatchObject({ pathname: '/', state: undefined });
});
