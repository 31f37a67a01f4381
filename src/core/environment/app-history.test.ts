/*
 * Runs `AppHistory` against a simulated browser tab, and once without a page, as in a native app.
 * Its writes pass through the fake `pushState` and `replaceState` into the tab's entries, and a
 * movement of the tab hands the stored state back to its popstate listener. Opening the same tab
 * again stands for a reload: the entries stay, but the new `AppHistory` knows only the current
 * one. The tests for layers also control the clock, because `AppHistory` treats what happens
 * within 500 ms after a movement as its result.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { EventEmitter } from '../foundation/event-emitter.ts';
import { AppHistory } from './app-history.ts';

type PageEntry = { state: unknown; address: string };

/** Simulates a browser tab. Its history is kept when the page is reloaded. */
class Tab {
  entries: PageEntry[];
  position = 0;
  private listeners: ((event: { state: unknown }) => void)[] = [];

  constructor(address: string) {
    this.entries = [{ state: null, address }];
  }

  open() {
    // After a reload, the previous `AppHistory` must not react to movements any more, or two
    // instances would write to the same entries.
    this.listeners = [];
    const tab = this;
    const write = (position: number) => (state: unknown, _title: string, address: string) => {
      const { origin, pathname, search, hash } = new URL(address);
      // Fails for a foreign origin, as a browser does. `mirror` catches the error, so it shows up
      // as a logged error and an entry that wasn't written.
      expect(origin).toBe('https://chat.example.org');
      tab.position += position;
      // A new entry removes all entries after the current one.
      const replacedCount = position === 0 ? 1 : tab.entries.length;
      // Throws for functions, like a real browser. The test with a state that cannot be cloned
      // depends on this.
      const entry = { state: structuredClone(state), address: pathname + search + hash };
      tab.entries.splice(tab.position, replacedCount, entry);
    };
    const page = {
      history: {
        get state() {
          return tab.current.state;
        },
        pushState: write(1),
        replaceState: write(0),
        back: () => this.go(-1),
        go: (delta: number) => this.go(delta),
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

  /** Does nothing beyond the first and the last entry. */
  go(delta: number) {
    if (!this.entries[this.position + delta]) return;
    this.position += delta;
    // Real browsers report a movement later. Here the listeners have finished when `go` returns,
    // including any further `go` that they call, so tests can check the result at once.
    for (const listener of this.listeners) listener({ state: this.current.state });
  }
}

test('each location has a URL that restores it after a reload and with the browser’s buttons', () => {
  const tab = new Tab('/channel/Flirt%20%26%20Fun?app=Quiz');
  const first = tab.open().history;
  expect(first.location).toMatchObject({ pathname: '/channel/Flirt & Fun', search: '?app=Quiz' });

  const seen: string[] = [];
  first.listen(({ pathname }) => seen.push(pathname));
  // The empty `search` is needed because `push` keeps the fields that are missing, here
  // "?app=Quiz". The "#" in the name has to be encoded, or the rest would become the hash.
  first.push({ pathname: '/profile/Käthe #1', search: '', state: { tab: 'photos' } });
  expect(seen).toEqual(['/profile/Käthe #1']);
  expect(tab.current.address).toBe('/profile/K%C3%A4the%20%231');

  const second = tab.open().history;
  expect(second.location).toMatchObject({ pathname: '/profile/Käthe #1', state: { tab: 'photos' } });
  expect(second.index).toBe(1);
  // The reloaded list has no location at index 0, so it is read from the URL of that entry.
  second.goBack();
  expect(second.location.pathname).toBe('/channel/Flirt & Fun');
  expect(second.index).toBe(0);
});

test("ignores entries that other code has added to the browser's history", () => {
  const tab = new Tab('/');
  const { page, history } = tab.open();
  page.history.pushState({ stepId: 'nick' }, '', 'https://chat.example.org/');
  page.history.pushState({ stepId: 'photo' }, '', 'https://chat.example.org/');
  const seen: unknown[] = [];
  history.listen(location => seen.push(location));
  // Arrives at the "nick" entry. Its state has no `appIndex`, so `followPage` returns before it
  // changes anything.
  tab.go(-1);
  expect(seen).toEqual([]);
  history.replace({ pathname: '/messenger' });
  expect(history.index).toBe(0);
  expect(tab.current.address).toBe('/messenger');
});

test('a location opens even if the browser refuses to add it to its history', () => {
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
  // The constructor already rewrites the current entry, so no navigation is needed to see the
  // encoded address.
  expect(tab.current.address).toBe(shown);
});

test('in a native app, only the internal list is used', () => {
  const history = new AppHistory();
  history.push({ pathname: '/a' });
  // Without a page nothing is cloned, so even a function is allowed as state.
  history.push({ pathname: '/b', state: () => 'anything' });
  history.goBack();
  history.push({ pathname: '/c' });
  history.goBack();
  expect([history.index, history.location.pathname]).toEqual([1, '/a']);
  history.goBack();
  history.goBack();
  expect([history.index, history.location.pathname]).toEqual([0, '/']);
});

describe('layers without an address', () => {
  /** Simulates dialogs, which can be closed with "back" or with their own button. */
  function open(tab: Tab) {
    const { history } = tab.open();
    const opened = new EventEmitter();
    const dialogs: string[] = [];
    history.followLayers({
      // Has to be a getter, because `AppHistory` reads the count anew for each decision.
      get count() {
        return dialogs.length;
      },
      closeNewest: () => void dialogs.pop(),
      onOpened: listener => opened.sub(listener),
    });
    const show = (name: string) => {
      vi.advanceTimersByTime(1000); // a dialog that opens right after "back" gets no entry
      dialogs.push(name);
      // Comes after the dialog was added. With the old count, `spareSteps` would not be negative
      // and the dialog would get no step.
      opened.emit();
    };
    const look = () => [history.location.pathname, ...dialogs].join(' ');
    const press = (delta: number) => {
      vi.advanceTimersByTime(1000);
      tab.go(delta);
      return look();
    };
    return { history, dialogs, show, press, look };
  }

  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test('each step back closes one dialog and reports no new location', () => {
    const tab = new Tab('/a');
    const { history, show, press } = open(tab);
    history.push({ pathname: '/b' });
    const listener = vi.fn();
    history.listen(listener);
    show('menu');
    show('question');
    // Changes only the entry of the newest dialog in the browser. The older entries of "/b" are
    // updated when "back" reaches them, which is why the state survives both steps.
    history.replace({ state: 'scrolled' });
    expect([press(-1), press(-1)]).toEqual(['/b menu', '/b']);
    expect(listener).toHaveBeenCalledTimes(1);
    expect(history.location.state).toBe('scrolled');
    expect(press(-1)).toBe('/a');
  });

  test('the entry of a dialog that was closed otherwise is reused by the next location, or skipped', () => {
    const tab = new Tab('/a');
    const { history, dialogs, show, press } = open(tab);
    show('menu');
    dialogs.pop();
    // The closed menu left step 1 while the location is still at 0, so one step is spare and "/b"
    // replaces it instead of adding a third entry.
    history.push({ pathname: '/b' });
    expect(tab.entries.map(({ address }) => address)).toEqual(['/a', '/b']);
    show('menu');
    history.push({ pathname: '/c' }); // while the menu is still closing
    dialogs.pop();
    // The tab now holds /a, /b, /b, /c. The second press reaches the other "/b", sees no change
    // and moves on to "/a". The last press skips forward in the same way.
    expect([press(-1), press(-1), press(1), press(1)]).toEqual(['/b', '/a', '/b', '/c']);

    const reloaded = open(tab);
    expect([reloaded.press(-1), reloaded.press(-1), reloaded.press(1), reloaded.press(1)]).toEqual([
      '/b',
      '/a',
      '/b',
      '/c',
    ]);
  });

  test('a dialog that is still open after its location has changed is closed, and the new location stays', () => {
    const tab = new Tab('/a');
    const { history, show, press } = open(tab);
    show('call');
    history.push({ pathname: '/b' });
    // The first press arrives at the step of "/a" while the call is open. `AppHistory` returns to
    // "/b" and closes the call, so only the second press changes the location.
    expect([press(-1), press(-1)]).toEqual(['/b', '/a']);
  });

  test('neither back nor forward leads to a game that has ended', () => {
    const tab = new Tab('/a');
    const { history, press } = open(tab);
    history.push({ pathname: '/b' });
    history.push({ pathname: '/b/game' });
    // The location before the game is "/b" too, so the index drops from 2 to 1 while the step
    // stays 2. Both browser entries now show "/b", and "back" skips one.
    history.leave({ pathname: '/b' });
    expect(press(-1)).toBe('/a');
    press(1);
    history.push({ pathname: '/b/game' });
    const reloaded = open(tab);
    // The reloaded list doesn't know the earlier "/b", so `leave` only replaces the game. The
    // duplicate is found when "back" reads it from the page.
    reloaded.history.leave({ pathname: '/b' });
    expect(reloaded.press(-1)).toBe('/a');
  });
});

test('after a logout, going back leads to no earlier location', () => {
  const tab = new Tab('/messenger');
  const { history } = tab.open();
  history.push({ pathname: '/profile/Anna', state: { draft: 'geheim' } });
  history.push({ pathname: '/settings' });
  history.forget();
  expect(history.location).toMatchObject({ pathname: '/', state: undefined });

  tab.go(-1);
  // The entry shows the same location as the one before, but it has an old epoch and is therefore
  // not skipped.
  expect(tab.position).toBe(1);
  expect(history.location).toMatchObject({ pathname: '/', state: undefined });
  tab.go(-1);
  // Each visited entry was overwritten on arrival, so even a reload finds nothing of the earlier
  // member there.
  expect(tab.open().history.location).toMatchObject({ pathname: '/', state: undefined });
});
