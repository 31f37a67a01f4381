/** The banners by the names that the ad kit knows, in px. */
export const nativeBannerSizes = {
  Mv3DiscoverBanner: { width: 320, height: 53 },
  Mv3MoreBanner: { width: 320, height: 53 },
  Mv3ProfileBanner: { width: 320, height: 53 },
  Mv3MacrosheetBanner: { width: 300, height: 250 },
} as const;

export type NativeBannerId = keyof typeof nativeBannerSizes;
