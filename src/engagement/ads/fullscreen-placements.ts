/** The ad kit's names for the full-screen ad. */
export const fullscreenPlacements = { ios: 'iOSFullscreenDefault', android: 'AndroidLegacyInterstitial' } as const;
