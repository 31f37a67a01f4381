/** An empty component that a feature can provide to others while it has nothing to show. */
export const drawsNothing = () => null;
