import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { generateSW } from 'workbox-build';

const pages = ['/landing-page/index.html', '/landing-page/login/index.html'];

/** Writes the worker that opens the start page and the login page also without a network. */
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
    // Where a visitor comes from changes nothing; any other parameter is one that the pages read.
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
