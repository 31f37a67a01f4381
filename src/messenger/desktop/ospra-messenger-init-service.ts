import { createElement } from 'react';
import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService } from '#connection/service-ids.ts';
import type { Environment } from '#core/environment/environment.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { DesktopEventListener, DesktopEventType, DesktopHost } from '#core/native/desktop-host.ts';
import { $Environment } from '#core/service-ids.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { TextOverlay } from '#shell/overlays/text-overlay.tsx';
import { $OverlayService } from '#shell/service-ids.ts';
import type { MessengerNavigationService } from '../messenger-navigation-service.ts';
import type { MessengerService } from '../messenger-service.ts';
import { $MessengerNavigationService, $MessengerService } from '../service-ids.ts';

const OspraDisconnectedModal = createLateComponent(
  async () => (await import('./ospra-disconnected-modal.tsx')).OspraDisconnectedModal,
  drawsNothing,
);

/** Connects the messenger with the desktop edition when it runs in one of its windows. Does nothing elsewhere. */
export class OspraMessengerInitService {
  static readonly inject = [
    $MessengerService,
    $MessengerNavigationService,
    $Environment,
    $AuthService,
    $OverlayService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    messenger: MessengerService,
    private readonly navigation: MessengerNavigationService,
    environment: Environment,
    private readonly auth: AuthService,
    private readonly overlays: OverlayService,
  ) {
    const host = environment.messengerSystemAppInterface;
    if (!host) return;
    const { route, conversationId, isSidebarOverview } = host.client.pageData;
    if (route === 'ContactFilterSettings') navigation.openContactFilterSettings();
    else if (conversationId) navigation.openConversation(conversationId);

    this.listen(host, 'connected', () =>
      host.client.sendEvent('reconnect', { activeConversationIdString: messenger.getOpenConversationId() }),
    );
    this.listen(host, 'switchToConversation', ({ data }) => this.openConversationOf(data));
    this.listen(host, 'openContactFilterSettings', () => navigation.openContactFilterSettings());
    if (!isSidebarOverview) this.listen(host, 'disconnected', () => this.showDisconnected());
    this.dispose.track(() => this.showSessionLost());
  }

  private listen({ client }: DesktopHost, type: DesktopEventType, listener: DesktopEventListener): void {
    client.addEventListener(type, listener);
    this.dispose.track(() => client.removeEventListener(type, listener));
  }

  private openConversationOf(data: unknown): void {
    const { conversationId } = (data ?? {}) as { conversationId?: unknown };
    if (typeof conversationId === 'string' && conversationId) this.navigation.openConversation(conversationId);
  }

  /**
   * Shown when the session has ended. Only a restart of the desktop edition can log this window in again. Only in
   * German, like the desktop edition itself.
   */
  private showSessionLost(): void {
    const { state } = this.auth;
    if (state.kind !== 'loggedOut') return;
    console.error('The session of the desktop edition has ended:', state.error);
    const notice = {
      headline: 'Messenger ist gerade nicht verfügbar.',
      text: 'Leider hat der Messenger die Verbindung zum Server verloren. Derzeit kann das nur durch einen Neustart der ganzen Desktop App (Ospra) repariert werden. Wir bitten um euer Verständnis.',
      buttonText: 'Ok',
    };
    // Delayed, because the logout closes all overlays first.
    setTimeout(() =>
      this.overlays.showOverlay({ view: createElement(TextOverlay, notice), keepOnLocationChange: true }),
    );
  }

  private showDisconnected(): void {
    this.overlays.showOverlay({ view: createElement(OspraDisconnectedModal), keepOnLocationChange: true });
  }
}
