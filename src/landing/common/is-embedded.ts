/** Returns whether the page runs inside the client's frame. `embedded=true` in the address simulates it. */
export const isEmbedded = () => window !== window.top || location.search.includes('embedded=true');
