import { createElement } from 'react';
import type { ClientInfoStore } from '#connection/client-info/client-info-store.ts';
import { $ClientInfoStore } from '#connection/service-ids.ts';
import { limitMarks } from '#core/formatted-text/limit-marks.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { readAsDataUrl } from '#core/foundation/read-as-data-url.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { NativeShell } from '#core/native/native-shell.ts';
import { pickPhotos } from '#core/native/photo-picker.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService, $ViewService } from '#shell/service-ids.ts';
import { playSound } from '#shell/sounds/play-sound.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { AppInstance, ClientEvent } from './bridge/app-instance.ts';
import { asRecord, asText } from './bridge/read-record.ts';
import type { UserAppGuard } from './frame/user-app-guard.ts';
import { $UserAppGuard } from './service-ids.ts';
import { UserAppSnackbars } from './user-app-snackbars.ts';
import { UserAppSounds } from './user-app-sounds.ts';

const UserAppCommandDialog = createLateComponent(
  async () => (await import('./user-app-command-dialog.tsx')).UserAppCommandDialog,
);

interface Limit {
  /** The shortest time between two requests, in ms. */
  readonly interval: number;
  readonly needsPress: boolean;
}

const oncePerPress: Limit = { interval: 5000, needsPress: true };

/** Limits for requests that interrupt members, if they come from an app made by other members. */
const userAppLimits: ReadonlyMap<string, Limit> = new Map([
  ['COPY_TO_CLIPBOARD', oncePerPress],
  ['OPEN_CONTACT_FILTER_SETTINGS', oncePerPress],
  ['SELECT_IMAGE', oncePerPress],
  ['directConnectionLost', { interval: 60_000, needsPress: false }],
]);

/** Limits for apps made by members. A vibration goes on after the app has closed, and a long snackbar covers the client. */
const LONGEST_VIBRATION_MS = 5000;
const LONGEST_SNACKBAR_TEXT = 120;

/** Characters that Hebrew and Arabic texts need. In a command, they could make a nick or number read like another. */
const directionMarks = /[\u061c\u200e\u200f]/;

/** Returns true if a command contains characters that hide it or make it look like another one. */
const isDisguised = (command: string) => limitMarks(command) !== command || directionMarks.test(command);

/** Handles the requests that every app may send to the client. */
export class AppRequests {
  static readonly inject = [
    $ClientInfoStore,
    $ViewService,
    $SnackbarService,
    $NativeShell,
    $OverlayService,
    $UserAppGuard,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly handlers = new Map<string, (app: AppInstance, event: ClientEvent) => void>([
    ['activityOccurred', () => this.clientInfo.reportUserActivity()],
    ['SHOW_SNACKBAR', (app, event) => this.showSnackbar(app, event)],
    ['VIBRATE', (app, { pattern }) => vibrate(app, pattern)],
    ['COPY_TO_CLIPBOARD', (_, { text }) => this.copyToClipboard(text)],
    ['OPEN_CONTACT_FILTER_SETTINGS', () => this.openContactFilterSettings()],
    ['SELECT_IMAGE', app => void sendPicture(app)],
  ]);

  /** The time of the last accepted request, by its name. */
  private readonly lastTimes = new Map<string, number>();
  private question: { readonly appId: string; readonly overlay: OverlayHandle } | undefined;
  private readonly userAppSnackbars: UserAppSnackbars;
  private readonly userAppSounds = new UserAppSounds();
  /**
   * Apps whose command the member has refused. They can't ask again, so that no app can repeat the question until the
   * member gives in.
   */
  private readonly refusedApps = new WeakSet<AppInstance>();

  constructor(
    private readonly clientInfo: ClientInfoStore,
    private readonly views: ViewService,
    private readonly snackbars: SnackbarService,
    private readonly shell: NativeShell,
    private readonly overlays: OverlayService,
    private readonly guard: UserAppGuard,
  ) {
    this.userAppSnackbars = new UserAppSnackbars(snackbars);
    this.dispose.track([this.userAppSnackbars, this.userAppSounds]);
  }

  /** Returns false if an app made by members sends a limited request too often, or without a press by the member. */
  accepts(app: AppInstance, { name = '' }: ClientEvent): boolean {
    const limit = app.isUserApp ? userAppLimits.get(name) : undefined;
    if (!limit) return true;
    const now = performance.now();
    const isTooEarly = now - (this.lastTimes.get(name) ?? Number.NEGATIVE_INFINITY) < limit.interval;
    if (isTooEarly || (limit.needsPress && !this.guard.isPlaying(app))) return false;
    this.lastTimes.set(name, now);
    return true;
  }

  /** Removes the question and the snackbars of an app, and ends its sounds. Called when the app closes. */
  endFor(appId: string): void {
    if (this.question?.appId === appId) this.question.overlay.dispose();
    this.userAppSnackbars.endFor(appId);
    this.userAppSounds.endFor(appId);
  }

  playSound({ appId, isUserApp }: AppInstance, url: string): void {
    if (isUserApp) this.userAppSounds.play(appId, url);
    else playSound(url);
  }

  /** Returns true if the event was one of these requests. */
  handle(app: AppInstance, event: ClientEvent): boolean {
    const handler = this.handlers.get(event.name ?? '');
    handler?.(app, event);
    return handler !== undefined;
  }

  /**
   * Asks the member before an app made by other members runs a command, because commands can write and pay in the
   * member's name.
   */
  async mayRunCommand(app: AppInstance, command: string): Promise<boolean> {
    if (!app.isUserApp) return true;
    if (this.question || this.refusedApps.has(app) || isDisguised(command)) return false;
    let isAllowed = false;
    const onAllow = () => {
      isAllowed = true;
    };
    const view = createElement(UserAppCommandDialog, { app: app.name, command, onAllow });
    // keeps the dialog open when the member goes back in the history, which is no answer
    const overlay = this.overlays.showOverlay({ view, keepOnLocationChange: true });
    this.question = { appId: app.appId, overlay };
    await overlay.onClosed;
    this.question = undefined;
    if (!isAllowed) this.refusedApps.add(app);
    return isAllowed;
  }

  private showSnackbar(app: AppInstance, { appId, snackbar }: ClientEvent): void {
    const props = asRecord(asRecord(snackbar)?.props);
    const longest = app.isUserApp ? LONGEST_SNACKBAR_TEXT : undefined;
    const text = asText(props?.text)?.slice(0, longest);
    if (!text) return;
    const subtext = asText(props?.subtext)?.slice(0, longest);
    const adornment = asText(props?.adornmentUrl) || successPicture;
    const data = { type: `${appId}${text}${subtext ?? ''}`, text, subtext, adornment };
    if (app.isUserApp) this.userAppSnackbars.show(appId, data);
    else this.snackbars.showSnackbar(data);
  }

  private copyToClipboard(text: unknown): void {
    if (typeof text === 'string') this.shell.clipboard.write(text).catch(() => {}); // the browser may refuse
  }

  private openContactFilterSettings(): void {
    this.views.openView(settingsViewId.with(state => state.withPath('ContactFilterSettings')));
  }
}

function vibrate({ isUserApp }: AppInstance, pattern: unknown): void {
  const times = [pattern].flat().filter(time => typeof time === 'number');
  const duration = times.reduce((sum, time) => sum + time, 0);
  if (times.length > 0 && !(isUserApp && duration > LONGEST_VIBRATION_MS)) navigator.vibrate?.(times);
}

async function sendPicture(app: AppInstance): Promise<void> {
  const [photo] = await pickPhotos();
  const image = photo && (await readAsDataUrl(photo).catch(() => undefined));
  if (image) app.sendEventToWebview('onImageSelected', { name: photo.name, image });
}
