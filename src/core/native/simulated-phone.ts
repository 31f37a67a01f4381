/*
 * Simulates the whole device interface without listing its functions. Proxies turn an access such
 * as `shell.keyboard.show` into the name "keyboard.show", which leads either to an event or to a
 * function that reports its call and resolves to the stored answer. Tests control the phone by the
 * same names, through `answer` and `emit`.
 */
import { EventEmitter } from '../foundation/event-emitter.ts';
import type { NativeShell, PhotoFile, ShellPlatform } from './native-shell.ts';

/**
 * No event of the interface carries more than two values.
 */
type EventArgs = [unknown?, unknown?];

const simulatedPhoto: PhotoFile = { path: 'photos/simulated-photo.png', format: 'png' };

/** Initial answers by the name of the function. All others resolve to undefined. */
const firstAnswers: Readonly<Record<string, unknown>> = {
  'app.isActive': true,
  'device.getId': 'simulated-device',
  'device.getInfo': { osVersion: '17', manufacturer: 'Murvels', model: 'Simulated phone' },
  'push.checkPermission': 'prompt',
  'push.requestPermission': 'granted',
  'push.getToken': 'simulated-token',
  'push.listChannels': [],
  'webviews.render': { id: 'simulated-view' },
  'webviews.getSnapshot': '',
  'notificationCards.render': { id: 'simulated-card' },
  'notificationCards.renderMentee': { id: 'simulated-card' },
  'badge.isSupported': true,
  'textZoom.getPreferred': 1,
  'darkMode.isDark': false,
  'network.getConnectionType': 'wifi',
  'tracking.getStatus': 'notDetermined',
  'photos.requestPermissions': { camera: 'granted', photos: 'granted' },
  'photos.getPhoto': simulatedPhoto,
  'photos.pickImages': [simulatedPhoto],
  // A picture with a single red pixel.
  'files.readFile': 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==',
};

/**
 * A phone that a test controls. Names consist of the interface and the function or event, such as
 * "keyboard.onWillShow".
 */
export class SimulatedPhone {
  readonly shell: NativeShell;

  /**
   * Copied for each phone, so that a changed answer doesn't affect other phones.
   */
  private readonly answers = new Map(Object.entries(firstAnswers));
  private readonly events = new Map<string, EventEmitter<EventArgs>>();

  constructor(
    platform: ShellPlatform,
    private readonly onCall: (name: string, args: readonly unknown[]) => void = () => {},
  ) {
    // The platform is the only plain value. Any other first name is taken as an interface, so
    // `push` exists even if the platform is "web".
    this.shell = answerMembers(part =>
      part === 'platform' ? platform : answerMembers(member => this.member(`${part}.${member}`, member)),
    ) as NativeShell;
  }

  /** Sets the answer for all further calls of a function. */
  answer(name: string, value: unknown): void {
    this.answers.set(name, value);
  }

  emit(name: string, ...args: EventArgs): void {
    this.event(name).emit(...args);
  }

  private member(name: string, member: string) {
    // Requires a capital letter after "on", as in "onWillShow", to tell events from functions.
    if (/^on[A-Z]/.test(member)) return this.event(name);
    return async (...args: unknown[]) => {
      // Reported before the answer is looked up, so the callback can still set the answer for this
      // very call. If it throws, the call rejects.
      this.onCall(name, args);
      return this.answers.get(name);
    };
  }

  /**
   * Created on first use by either side and then kept, so that `emit` reaches the listeners that
   * were added through the shell.
   */
  private event(name: string): EventEmitter<EventArgs> {
    let event = this.events.get(name);
    if (!event) {
      event = new EventEmitter();
      this.events.set(name, event);
    }
    return event;
  }
}

/**
 * Symbols, which the language itself may look up on an object, are not treated as member names.
 */
const answerMembers = (read: (member: string) => unknown): object =>
  new Proxy({}, { get: (_target, member) => (typeof member === 'string' ? read(member) : undefined) });
