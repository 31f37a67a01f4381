import type { Event } from '../foundation/event-emitter.ts';

interface AdKitConfiguration {
  readonly useGeoLocation: boolean;
  readonly consentRequired: boolean;
  readonly consent: { readonly type: string; readonly nonIABConsent: string };
}

/** The interface to the advertising library of the phone apps, which draws its banners above the page. */
export interface AdsPort {
  setDebugEnabled(enabled: boolean): Promise<void>;
  setDebugShakeEnabled(enabled: boolean): Promise<void>;
  initWithConfiguration(configuration: AdKitConfiguration): Promise<void>;
  muteVideoAds(muted: boolean): Promise<void>;

  /** Emitted when the member must be asked for consent first. */
  readonly onConsentNeeded: Event;
  showConsentDialogIfNeeded(): Promise<void>;
  editConsent(): Promise<void>;

  setPublisherProvidedId(id: string): Promise<void>;
  setTargetingInfo(info: Readonly<Record<string, readonly string[]>>): Promise<void>;

  createPlacement(placement: string, size: string): Promise<void>;
  startPlacementAutoReload(placement: string): Promise<void>;
  addPlacementToView(placement: string): Promise<void>;
  removePlacementFromView(placement: string): Promise<void>;
  setPlacementAlignment(placement: string, alignment: 'TopCenter' | 'BottomCenter'): Promise<void>;
  setPlacementContentGravity(placement: string, gravity: 'Center'): Promise<void>;
  reloadPlacementForced(placement: string, forced: boolean): Promise<void>;
  /** Shows an advertisement that fills the screen. */
  showPlacement(placement: string): Promise<void>;
}
