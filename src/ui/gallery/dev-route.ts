import type { Plugin } from 'vite';

/** Serves the gallery at `/gallery` of the development server. */
export function galleryRoute(): Plugin {
  return {
    name: 'gallery-route',
    configureServer(server) {
      server.middlewares.use('/gallery', (request, response) => {
        const search = new URL(request.url ?? '', 'http://localhost').search;
        response.writeHead(302, { Location: `/src/ui/gallery/index.html${search}` }).end();
      });
    },
  };
}
