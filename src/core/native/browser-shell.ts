/*
 * Builds the device interface from what a browser offers, so that callers don't need to check for
 * one. Functions without a counterpart resolve with no effect or with a fixed answer, while those
 * that pick, save or read photos and files reject. Events that can't occur share a single emitter,
 * which must stay silent, because emitting on it would reach the listeners of all of them. Changes
 * of visibility, orientation and dark mode are DOM events that `follow` passes on with a freshly
 * read value.
 */
import { deviceStorage } from '#shared/device-storage.ts';
import { type Event, EventEmitter } from '../foundation/event-emitter.ts';
import { createBrowserKeyboard } from './browser-keyboard.ts';
import type { NativeShell } from './native-shell.ts';

const done = () => Promise.resolve();
/**
 * The value is created once and handed out on each call, so callers share the same object and must
 * not change it.
 */
const answer =
  <T>(value: T) =>
  () =>
    Promise.resolve(value);

/** For functions that are never called in a browser. */
const missing = () => Promise.reject(new Error('Not available in a browser'));

// biome-ignore lint/suspicious/noExplicitAny: an event that is never emitted fits every type of listener
const never: Event<any> = new EventEmitter<any>();

/** The device interface for browsers. */
export function createBrowserShell(): NativeShell {
  // Creating the object already adds the DOM listeners, and nothing here removes them.
  // `getNativeShell` therefore keeps one shell instead of creating one per call.
  return {
    platform: 'web',
    app: {
      isActive: () => Promise.resolve(!document.hidden),
      onActiveChange: follow(document, 'visibilitychange', () => !document.hidden),
      onBackButton: never,
      onUrlOpen: never,
      minimize: done,
    },
    device: { getId: () => Promise.resolve(deviceId()), getInfo: answer({ osVersion: 'unknown' }) },
    keyboard: createBrowserKeyboard(),
    webviewResize: { enable: logMissing, disable: logMissing },
    statusBar: { setStyle: done, setBackgroundColor: done },
    screenOrientation: {
      lockToPortrait: done,
      unlock: done,
      // The initial value isn't reported. It is "landscape" on every desktop, which would show the layout for phones in
      // landscape orientation.
      onChange: follow(screen.orientation, 'change', () => screen.orientation.type),
    },
    darkMode: createDarkMode(),
    analytics: {
      setEnabled: logInDevelopment('setEnabled'),
      setUserId: logInDevelopment('setUserId'),
      setUserProperty: logInDevelopment('setUserProperty'),
      logEvent: logInDevelopment('logEvent'),
    },
    crashReports: { setUserId: done, setCustomKey: done, recordException: done },
    webviews: {
      render: answer({ id: '' }),
      updateLayout: done,
      setState: done,
      destroy: done,
      showContainer: done,
      hideContainer: done,
      updateContainerLayout: done,
      send: done,
      getSnapshot: answer(''),
      animateUp: done,
      animateDown: done,
      onLoad: never,
      onMessage: never,
      onCrash: never,
    },
    notificationCards: {
      render: answer({ id: '' }),
      renderMentee: answer({ id: '' }),
      remove: done,
      onClicked: never,
      onClosed: never,
    },
    splashScreen: { hide: done },
    badge: { isSupported: answer(false), set: done },
    appReview: { request: done },
    passwords: { offerToSave: done },
    textZoom: { getPreferred: answer(1) },
    network: { getConnectionType: () => Promise.resolve(connectionType()) },
    tracking: { getStatus: answer('denied'), requestPermission: done },
    ads: {
      setDebugEnabled: done,
      setDebugShakeEnabled: done,
      initWithConfiguration: done,
      muteVideoAds: done,
      onConsentNeeded: never,
      showConsentDialogIfNeeded: done,
      editConsent: done,
      setPublisherProvidedId: done,
      setTargetingInfo: done,
      createPlacement: done,
      startPlacementAutoReload: done,
      addPlacementToView: done,
      removePlacementFromView: done,
      setPlacementAlignment: done,
      setPlacementContentGravity: done,
      reloadPlacementForced: done,
      showPlacement: done,
    },
    photos: {
      requestPermissions: answer({ camera: 'granted', photos: 'granted' }),
      pickImages: missing,
      getPhoto: missing,
      savePhoto: missing,
    },
    files: { readFile: missing, downloadFile: missing },
    clipboard: { write: async text => navigator.clipboard.writeText(text) },
    privacyScreen: { enable: done, disable: done },
  };
}

/**
 * Adds its listener at once, whether or not anyone listens to the emitter. `read` runs only when
 * an event arrives, so a missing target, such as `screen.orientation` in older browsers, results
 * in an event that is never emitted rather than an error.
 */
function follow<T>(target: EventTarget | undefined, type: string, read: () => T): Event<[T]> {
  const emitter = new EventEmitter<[T]>();
  target?.addEventListener(type, () => emitter.emit(read()));
  return emitter;
}

function createDarkMode(): NativeShell['darkMode'] {
  // A media query list stays up to date, so one object serves both the question and the event.
  const query = matchMedia('(prefers-color-scheme: dark)');
  return { isDark: () => Promise.resolve(query.matches), onChange: follow(query, 'change', () => query.matches) };
}

function deviceId(): string {
  let id = deviceStorage.getItem('deviceId');
  // The id is created on the first request and then read from storage, so it stays the same for as
  // long as the storage is kept.
  if (!id) {
    // 16 random bytes become 32 hex digits. The padding keeps the length fixed: 10 gives "0a", not
    // "a".
    id = Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => byte.toString(16).padStart(2, '0')).join('');
    deviceStorage.setItem('deviceId', id);
  }
  return id;
}

function connectionType(): string {
  if (!navigator.onLine) return 'none';
  // Only some browsers tell the type of connection, and the DOM types may lack it, hence the cast
  // and the fallback.
  return (navigator as { connection?: { type?: string } }).connection?.type ?? 'unknown';
}

/** Logs analytics calls to the console during development, because browsers have no analytics service. */
function logInDevelopment(name: string) {
  return async (...args: unknown[]) => {
    // The returned function is async even though it only logs, because the interface promises a
    // result that can be awaited.
    if (import.meta.env.DEV) console.debug('analytics', name, ...args);
  };
}

/**
 * Resolves like `done`, but leaves a trace in the console, and not only during development.
 */
async function logMissing(): Promise<void> {
  console.debug('not implemented on web');
}
