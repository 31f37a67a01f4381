/** The side lengths of the squares in which pictures are shown, in px. */
export const MessageImageSize = { MESSAGE: 276, MESSAGE_QUOTED: 250, QUOTE_PREVIEW: 80 } as const;
