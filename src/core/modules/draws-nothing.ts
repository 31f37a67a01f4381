/** A component for other features to show while the feature that lends it has nothing to draw. */
export const drawsNothing = () => null;
