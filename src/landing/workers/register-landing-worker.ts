/** Registers the service worker for later visits, after this page has loaded completely. */
if (import.meta.env.PROD && 'serviceWorker' in navigator) {
  addEventListener('load', () => navigator.serviceWorker.register('/sw.js').catch(console.warn));
}
