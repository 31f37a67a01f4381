import { existsSync } from 'node:fs';
import type { Plugin } from 'vite';

/** Replaces the service worker of a built site that was opened in the same browser, and clears its caches. */
const selfRemovingWorker = `self.skipWaiting();
self.addEventListener('activate', async () => {
  for (const name of await caches.keys()) await caches.delete(name);
  await self.registration.unregister();
  for (const page of await self.clients.matchAll()) page.navigate(page.url);
});`;

/** Serves pages and static files at their public addresses during development, where the server has a base path. */
export function servePages(): Plugin {
  return {
    name: 'landing:serve-pages',
    configureServer({ config, middlewares }) {
      const withBase = (address: string) => config.base.slice(0, -1) + address;
      middlewares.use((request, response, next) => {
        const [path = '', query] = (request.url ?? '').split('?');
        if (path === '/sw.js') {
          response.setHeader('content-type', 'text/javascript').end(selfRemovingWorker);
          return;
        }
        if (path.startsWith('/landing-page')) {
          const file = path.endsWith('.html') ? path : `${path.replace(/\/$/, '')}/index.html`;
          request.url = withBase(query ? `${file}?${query}` : file);
        } else if (existsSync(config.publicDir + path)) {
          request.url = withBase(path);
        }
        next();
      });
    },
  };
}
