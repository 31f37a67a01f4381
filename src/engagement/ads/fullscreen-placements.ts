/** What the ad kit calls the ad that fills the screen. */
export const fullscreenPlacements = { ios: 'iOSFullscreenDefault', android: 'AndroidLegacyInterstitial' } as const;
