/** Keeps the site at hand for the next visit. Waits until this page has everything that it needs itself. */
if (import.meta.env.PROD && 'serviceWorker' in navigator) {
  addEventListener('load', () => navigator.serviceWorker.register('/sw.js').catch(console.warn));
}
