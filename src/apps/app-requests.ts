import { createElement } from 'react';
import type { ClientInfoStore } from '#connection/client-info/client-info-store.ts';
import { $ClientInfoStore } from '#connection/service-ids.ts';
import { readAsDataUrl } from '#core/foundation/read-as-data-url.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { NativeShell } from '#core/native/native-shell.ts';
import { pickPhotos } from '#core/native/photo-picker.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import successPicture from '#ui/pictures/success.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { AppInstance, ClientEvent } from './bridge/app-instance.ts';
import { asRecord, asText } from './bridge/read-record.ts';

const UserAppCommandDialog = createLateComponent(
  async () => (await import('./user-app-command-dialog.tsx')).UserAppCommandDialog,
);

/** What every app may ask the client to do for it. */
export class AppRequests {
  static readonly inject = [$ClientInfoStore, $ViewService, $SnackbarService, $NativeShell, $OverlayService] as const;

  private readonly handlers = new Map<string, (app: AppInstance, event: ClientEvent) => void>([
    ['activityOccurred', () => this.clientInfo.reportUserActivity()],
    ['SHOW_SNACKBAR', (_, event) => this.showSnackbar(event)],
    ['VIBRATE', (_, { pattern }) => vibrate(pattern)],
    ['COPY_TO_CLIPBOARD', (_, { text }) => this.copyToClipboard(text)],
    ['OPEN_CONTACT_FILTER_SETTINGS', () => this.openContactFilterSettings()],
    ['SELECT_IMAGE', app => void sendPicture(app)],
  ]);

  private isAskingForCommand = false;
  /** Whoever was told no doesn't ask again: a page could go on until the member gives in. */
  private readonly refusedApps = new WeakSet<AppInstance>();

  constructor(
    private readonly clientInfo: ClientInfoStore,
    private readonly views: ViewService,
    private readonly snackbars: SnackbarService,
    private readonly shell: NativeShell,
    private readonly overlays: OverlayService,
  ) {}

  /** Tells whether the event was such a request. */
  handle(app: AppInstance, event: ClientEvent): boolean {
    const handler = this.handlers.get(event.name ?? '');
    handler?.(app, event);
    return handler !== undefined;
  }

  /** Commands speak and pay in the member's name. What other members have made runs only those that the member allows. */
  async mayRunCommand(app: AppInstance, command: string): Promise<boolean> {
    if (!app.isUserApp) return true;
    if (this.isAskingForCommand || this.refusedApps.has(app)) return false;
    this.isAskingForCommand = true;
    let isAllowed = false;
    const onAllow = () => {
      isAllowed = true;
    };
    const view = createElement(UserAppCommandDialog, { app: app.title, command, onAllow });
    await this.overlays.showOverlay({ view }).onClosed;
    this.isAskingForCommand = false;
    if (!isAllowed) this.refusedApps.add(app);
    return isAllowed;
  }

  private showSnackbar({ appId, snackbar }: ClientEvent): void {
    const props = asRecord(asRecord(snackbar)?.props);
    const text = asText(props?.text);
    if (!text) return;
    const subtext = asText(props?.subtext);
    const adornment = asText(props?.adornmentUrl) ?? successPicture;
    this.snackbars.showSnackbar({ type: `${appId}${text}${subtext ?? ''}`, text, subtext, adornment });
  }

  private copyToClipboard(text: unknown): void {
    if (typeof text === 'string') this.shell.clipboard.write(text).catch(() => {}); // the browser may refuse
  }

  private openContactFilterSettings(): void {
    this.views.openView(settingsViewId.with(state => state.withPath('ContactFilterSettings')));
  }
}

function vibrate(pattern: unknown): void {
  const times = [pattern].flat().filter(time => typeof time === 'number');
  if (times.length > 0) navigator.vibrate?.(times);
}

async function sendPicture(app: AppInstance): Promise<void> {
  const [photo] = await pickPhotos();
  const image = photo && (await readAsDataUrl(photo).catch(() => undefined));
  if (image) app.sendEventToWebview('onImageSelected', { name: photo.name, image });
}
