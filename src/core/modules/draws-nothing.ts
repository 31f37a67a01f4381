/** What a feature lends until it has something to show in the place. */
export const drawsNothing = () => null;
