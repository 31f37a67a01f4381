import type { ComponentType } from 'react';
import { drawsNothing } from '#core/modules/draws-nothing.ts';

export interface AdzoneProps {
  /** Which of the places it is. */
  readonly place: string;
}

export interface NativeAdzoneProps {
  readonly bannerId: string;
  /** The phone draws a banner above the page: it has to go while a layer is open. */
  readonly adVisible: boolean;
  readonly location?: string;
}

/** Knows whether the member sees advertising, and lends the places for it. */
export class AdsService {
  readonly shouldShowAds: boolean = false;
  readonly areWebAdsVisible: boolean = false;
  readonly areNativeAdsVisible: boolean = false;
  readonly Adzone: ComponentType<AdzoneProps> = drawsNothing;
  readonly NativeAdzone: ComponentType<NativeAdzoneProps> | undefined = undefined;

  /** A full-screen ad, where the member sees any. */
  showInterstitial(): void {}
}
