import { resolve } from 'node:path';
import { defineConfig } from 'vite';
import { oldestBrowsers } from '../../scripts/build/oldest-browsers.ts';
import { inlineStyles } from './build/inline-styles.ts';
import { linkPictures } from './build/link-pictures.ts';
import { prerender } from './build/prerender.ts';
import { scriptBudget } from './build/script-budget.ts';
import { servePages } from './build/serve-pages.ts';

const project = resolve(import.meta.dirname, '../..');
const root = resolve(import.meta.dirname, 'pages');
const pages = {
  start: `${root}/landing-page/index.html`,
  login: `${root}/landing-page/login/index.html`,
  'reset-password': `${root}/landing-page/reset-password.html`,
  shop: `${root}/landing-page/shop/index.html`,
  faq: `${root}/landing-page/faq/index.html`,
};

/**
 * The landing site consists of static pages that share no script with the client but are built into the same folder.
 * During development, everything except the pages is served below `/_site/`, so that the client's server can use the
 * same origin.
 */
export default defineConfig(({ command }) => ({
  root,
  base: command === 'serve' ? '/_site/' : '/',
  appType: 'mpa',
  publicDir: resolve(import.meta.dirname, 'public'),
  envDir: project,
  cacheDir: resolve(project, 'node_modules/.vite-landing'),
  oxc: { jsx: { runtime: 'automatic', importSource: 'preact' } },
  server: { fs: { allow: [project] } },
  plugins: [servePages(), prerender(), linkPictures(), inlineStyles(), scriptBudget({ login: 18_000, start: 25_000 })],
  build: {
    outDir: resolve(project, 'dist'),
    emptyOutDir: false,
    target: oldestBrowsers,
    assetsDir: '_site',
    assetsInlineLimit: 0,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      input: pages,
      output: {
        // Two scripts per page: on a slow connection, each further request costs more than it saves.
        codeSplitting: { groups: [{ name: 'kit', minShareCount: 2 }] },
        entryFileNames: '_site/[name].[hash:8].js',
        chunkFileNames: '_site/[name].[hash:8].js',
        assetFileNames: '_site/[name].[hash:8][extname]',
      },
    },
  },
}));
