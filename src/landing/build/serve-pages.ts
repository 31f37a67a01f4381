import { existsSync } from 'node:fs';
import type { Plugin } from 'vite';

/** Takes the place of the worker that a built site has left in the browser, and with it the old files. */
const workerThatLeaves = `self.skipWaiting();
self.addEventListener('activate', async () => {
  for (const name of await caches.keys()) await caches.delete(name);
  await self.registration.unregister();
  for (const page of await self.clients.matchAll()) page.navigate(page.url);
});`;

/** In development: finds pages and static files at their public addresses, which don't begin with the server's base. */
export function servePages(): Plugin {
  return {
    name: 'landing:serve-pages',
    configureServer({ config, middlewares }) {
      const withBase = (address: string) => config.base.slice(0, -1) + address;
      middlewares.use((request, response, next) => {
        const [path = '', query] = (request.url ?? '').split('?');
        if (path === '/sw.js') {
          response.setHeader('content-type', 'text/javascript').end(workerThatLeaves);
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
