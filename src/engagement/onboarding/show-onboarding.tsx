import { createLateComponent } from '#core/modules/late-component.tsx';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import type { InfoItem } from './info-item.ts';
import type { OnboardingModalProps } from './onboarding-modal.tsx';

const OnboardingModal = createLateComponent<OnboardingModalProps>(
  async () => (await import('./onboarding-modal.tsx')).OnboardingModal,
);

/** Resolves when the member has closed the pages. They stay open when the location changes. */
export function showOnboarding(overlays: OverlayService, infoItems: readonly InfoItem[]): Promise<void> {
  return overlays.showOverlay({ view: <OnboardingModal infoItems={infoItems} />, keepOnLocationChange: true }).onClosed;
}
