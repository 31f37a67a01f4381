/** The banners' sizes in px, by the ad kit's names. */
export const nativeBannerSizes = {
  Mv3DiscoverBanner: { width: 320, height: 53 },
  Mv3MoreBanner: { width: 320, height: 53 },
  Mv3ProfileBanner: { width: 320, height: 53 },
  Mv3MacrosheetBanner: { width: 300, height: 250 },
} as const;

export type NativeBannerId = keyof typeof nativeBannerSizes;
