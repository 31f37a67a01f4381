/** Sizes of the navigation bar, in px. */
export const collapsedNavWidth = 56;
export const extendedNavWidth = 240;
export const bottomNavBarHeight = 64;
