/** Of the line above apps that members have made, in px. */
export const userContentLineHeight = 20;
