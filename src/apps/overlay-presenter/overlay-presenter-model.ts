/*
 * Connects the client with the presenter page in the frame through window messages. A request to
 * show something stores the app's id and a layer, from which the component derives how the frame
 * looks. The layer goes away when the page asks for it, when hide is called from outside, or when
 * the app is no longer found. Each of these ways ends in setShownApp, which also informs the
 * overlay service.
 */
import { action, observable } from 'mobx';
import { createRef } from 'react';
import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import type { EndpointId } from '#connection/endpoints/endpoint-ids.ts';
import { $CurrentEndpointStore } from '#connection/service-ids.ts';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import { serverOrigins } from '#shared/deployment.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { AppService } from '../app-service.ts';
import { asRecord, asText } from '../bridge/read-record.ts';
import { $AppService } from '../service-ids.ts';

/** Moves the frame to the front while its page shows something for an app. */
export class OverlayPresenterModel {
  static readonly inject = [$AppService, $OverlayService, $CurrentEndpointStore] as const;

  readonly dispose = Disposable.fn();
  readonly iframeRef = createRef<HTMLIFrameElement>();
  readonly address: string;

  @observable accessor shownAppId: string | undefined;
  /** Above all overlays that were open when the app made its request. */
  zIndex: number = ZIndexLayer.OVERLAY;

  constructor(
    apps: AppService,
    private readonly overlays: OverlayService,
    endpoints: CurrentEndpointStore,
  ) {
    this.address = getPresenterAddress(endpoints.currentEndpoint.id);
    const listener = (event: MessageEvent<unknown>) => this.receive(event);
    // Frames post to the window of the client, so messages from other senders arrive here as well
    // and receive has to sort them out.
    window.addEventListener('message', listener);
    this.dispose.track([
      Disposable.create(() => window.removeEventListener('message', listener)),
      Disposable.create(
        watchValue(
          { name: 'Hide the layer of an app that has closed' },
          () => this.shownAppId && apps.getApp(this.shownAppId),
          app => {
            if (!app) this.hide();
          },
        ),
      ),
      Disposable.create(() => this.setShownApp(undefined)),
    ]);
  }

  private receive({ source, origin, data }: MessageEvent<unknown>): void {
    // A message can have null as its source, and a detached frame has null as its window. The
    // first check keeps these two from passing as a match. The address contains a path and a
    // query, so only its origin can be compared.
    const isOwnPage = source !== null && source === this.page && origin === new URL(this.address).origin;
    const message = isOwnPage ? asRecord(data) : undefined;
    if (message?.type === 'PRESENTER_SHOW_OVERLAY') {
      // With three overlays open, this gives OVERLAY + 2. It is set before the app's id, because
      // the field isn't observable and only the change of the id is noticed.
      this.zIndex = ZIndexLayer.OVERLAY + this.overlays.overlays.length - 1;
      this.setShownApp(asText(message.appId));
      // otherwise the app's own page would still receive the keys
      if (document.activeElement !== this.iframeRef.current) blurActiveElement();
    } else if (message?.type === 'PRESENTER_HIDE_OVERLAY') this.hide();
  }

  hide(): void {
    // The target origin lets the browser drop the message if the frame holds a page from
    // elsewhere.
    this.page?.postMessage({ type: 'HIDE_MODAL' }, new URL(this.address).origin);
    this.setShownApp(undefined);
  }

  /**
   * Both values change in one action, so that no observer sees the one without the other.
   */
  @action('Set the app whose layer is shown') private setShownApp(appId: string | undefined): void {
    this.shownAppId = appId;
    this.overlays.isSystemAppOverlayVisible = appId !== undefined;
  }

  private get page(): Window | null | undefined {
    // Read anew each time, as there is no window before the frame is mounted or after it has gone.
    return this.iframeRef.current?.contentWindow;
  }
}

/** The page is served by the chat server. Development endpoints use that of the test server. */
function getPresenterAddress(endpoint: EndpointId): string {
  const { chat } = serverOrigins[endpoint === 'DE' ? 'DE' : 'Test'];
  return `${chat}/static/system-app-overlay-presenter.html?v=2`;
}
