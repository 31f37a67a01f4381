/** The height of the line above apps made by members, in px. */
export const userContentLineHeight = 20;
