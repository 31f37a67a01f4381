/** How long after an upload the new picture's addresses are ready, in ms. */
export const newPictureWait = 500;
