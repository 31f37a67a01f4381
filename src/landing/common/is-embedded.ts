/** Whether the client shows this page in its frame, or the page should act as if it did. */
export const isEmbedded = () => window !== window.top || location.search.includes('embedded=true');
