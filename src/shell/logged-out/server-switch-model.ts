import { createElement } from 'react';
import type { AllowedServerAccessStore } from '#connection/endpoints/allowed-server-access-store.ts';
import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import type { Endpoint } from '#connection/endpoints/endpoint.ts';
import type { EndpointProvider } from '#connection/endpoints/endpoint-provider.ts';
import { $AllowedServerAccessStore, $CurrentEndpointStore, $EndpointProvider } from '#connection/service-ids.ts';
import type { OverlayHandle } from '../overlays/overlay-handle.tsx';
import type { OverlayService } from '../overlays/overlay-service.ts';
import { $OverlayService, $ThisVisibleOverlay } from '../service-ids.ts';
import { EndpointInputModal } from './endpoint-input-modal.tsx';

/** Number of presses on the blank strip that have no effect. The next one unlocks the test servers. */
const HIDDEN_PRESSES = 10;

/** Lets developers choose the server. */
export class ServerSwitchModel {
  static readonly inject = [
    $ThisVisibleOverlay,
    $CurrentEndpointStore,
    $EndpointProvider,
    $OverlayService,
    $AllowedServerAccessStore,
  ] as const;

  private presses = 0;

  constructor(
    private readonly overlay: OverlayHandle,
    private readonly current: CurrentEndpointStore,
    private readonly provider: EndpointProvider,
    private readonly overlays: OverlayService,
    private readonly access: AllowedServerAccessStore,
  ) {}

  get endpoints(): readonly Endpoint[] {
    return this.provider.getEndpoints();
  }

  hideModal = (): void => this.overlay.dispose();

  setEndpoint(endpoint: Endpoint): void {
    this.hideModal();
    const select = () => this.current.setEndpoint(endpoint);
    if (endpoint.id !== 'Local') {
      select();
      return;
    }
    const onFinish = (address: string) => {
      this.current.setLocalOverrideDomain(address.trim());
      select();
    };
    this.overlays.showOverlay({ view: createElement(EndpointInputModal, { onCancel: select, onFinish }) });
  }

  handleHiddenDevClick = (): void => {
    this.presses += 1;
    if (this.presses <= HIDDEN_PRESSES) return;
    this.access.addAllowedServer('Test');
    this.access.addAllowedServer('Dev');
  };
}
