/** What the navigation bar takes of the window, in px. */
export const collapsedNavWidth = 56;
export const extendedNavWidth = 240;
export const bottomNavBarHeight = 64;
