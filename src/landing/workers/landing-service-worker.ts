import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { generateSW } from 'workbox-build';

const pages = ['/landing-page/index.html', '/landing-page/login/index.html'];

/** Writes the service worker that makes the start page and the login page available offline. */
export async function writeLandingServiceWorker(site: string) {
  const { count, size, warnings } = await generateSW({
    swDest: `${site}/sw.js`,
    globDirectory: site,
    globPatterns: ['_site/*.{js,css}', '_site/favicon.ico'],
    additionalManifestEntries: pages.map(url => ({
      url,
      revision: createHash('sha1')
        .update(readFileSync(site + url))
        .digest('hex'),
    })),
    // Ignores the parameters that only tell where a visitor comes from. The pages read all others.
    ignoreURLParametersMatching: [/^utm_/, /^fbclid$/],
    runtimeCaching: [
      {
        urlPattern: ({ url }) => url.pathname.startsWith('/_site'),
        handler: 'CacheFirst',
        method: 'GET',
        options: { cacheName: 'site-cache' },
      },
    ],
    skipWaiting: true,
    clientsClaim: false,
    sourcemap: false,
    mode: 'production',
  });
  if (warnings.length > 0) throw new Error(warnings.join('\n'));
  console.log(`sw.js keeps ${count} files, ${Math.round(size / 1000)} kB`);
}
