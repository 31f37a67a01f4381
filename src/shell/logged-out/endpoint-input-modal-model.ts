import { action, observable } from 'mobx';
import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import { $CurrentEndpointStore } from '#connection/service-ids.ts';
import { props } from '#core/container/dependencies.ts';
import type { OverlayHandle } from '../overlays/overlay-handle.tsx';
import { $ThisVisibleOverlay } from '../service-ids.ts';
import type { EndpointInputModalProps } from './endpoint-input-modal.tsx';

/** Lets developers enter the address of their own server. */
export class EndpointInputModalModel {
  static readonly inject = [props, $ThisVisibleOverlay, $CurrentEndpointStore] as const;

  @observable accessor url: string;

  constructor(
    private readonly props: EndpointInputModalProps,
    private readonly overlay: OverlayHandle,
    endpoints: CurrentEndpointStore,
  ) {
    this.url = endpoints.localOverrideDomain ?? '';
  }

  @action('Change local endpoint') onChange(url: string): void {
    this.url = url;
  }

  cancel = (): void => {
    this.overlay.dispose();
    this.props.onCancel();
  };

  finish = (): void => {
    this.overlay.dispose();
    this.props.onFinish(this.url);
  };
}
