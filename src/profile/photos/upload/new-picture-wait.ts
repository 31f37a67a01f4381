/** In ms. A new profile picture is accepted at once; its addresses are ready a moment later. */
export const newPictureWait = 500;
