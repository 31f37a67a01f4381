import type { Plugin } from 'vite';

/** In development: finds the pages at their public addresses, which don't begin with the server's base. */
export function servePages(): Plugin {
  return {
    name: 'landing:serve-pages',
    configureServer({ config, middlewares }) {
      middlewares.use((request, _response, next) => {
        const [path = '', query] = (request.url ?? '').split('?');
        if (path.startsWith('/landing-page')) {
          const file = path.endsWith('.html') ? path : `${path.replace(/\/$/, '')}/index.html`;
          request.url = `${config.base.slice(0, -1)}${file}${query ? `?${query}` : ''}`;
        }
        next();
      });
    },
  };
}
