import { actionBound, observable } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import { $ThisVisibleOverlay } from '#shell/service-ids.ts';
import type { OnboardingModalProps } from './onboarding-modal.tsx';

/** Keeps the open page, and whether the member has seen all of them. */
export class OnboardingModalModel {
  static readonly inject = [props, $ThisVisibleOverlay] as const;

  @observable accessor activeInfoIndex = 0;
  /** Stays true when the member goes back to an earlier page. */
  @observable accessor hasSeenLastItem: boolean;

  constructor(
    private readonly opened: OnboardingModalProps,
    private readonly overlay: OverlayHandle,
  ) {
    this.hasSeenLastItem = opened.infoItems.length === 1;
  }

  readonly hideModal = () => this.overlay.dispose();

  @actionBound handleActiveInfoIndexChange(index: number): void {
    this.activeInfoIndex = index;
    this.hasSeenLastItem ||= index === this.opened.infoItems.length - 1;
  }
}
