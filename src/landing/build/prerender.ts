import { relative, resolve } from 'node:path';
import { type InlineConfig, type Plugin, type ResolvedConfig, runnerImport } from 'vite';
import type { renderPage } from '../frame/render-page.tsx';

const renderer = resolve(import.meta.dirname, '../frame/render-page.tsx');
type Renderer = { renderPage: typeof renderPage };

/** Renders the pages at build time, so that they can be read before any script runs. */
export function prerender(): Plugin {
  let config: ResolvedConfig;
  let forBuild: Promise<Renderer> | undefined;

  async function loadForBuild() {
    const { root, mode, envDir, oxc } = config;
    const options: InlineConfig = { configFile: false, root, mode, envDir, oxc, plugins: [withoutStyles] };
    return (await runnerImport<Renderer>(renderer, options)).module;
  }

  return {
    name: 'landing:prerender',
    configResolved(resolved) {
      config = resolved;
    },
    buildStart() {
      forBuild = undefined;
    },
    transformIndexHtml: {
      order: 'pre',
      async handler(html, { filename, server }) {
        forBuild ??= server ? undefined : loadForBuild();
        const { renderPage } = (await (server?.ssrLoadModule(renderer) ?? forBuild)) as Renderer;
        const { head, body } = renderPage(relative(config.root, filename));
        return html.replace('<!--head-->', () => head).replace('<!--body-->', () => body);
      },
    },
  };
}

/** Leaves out the styles while rendering the markup. The page's script imports them. */
const withoutStyles: Plugin = {
  name: 'landing:without-styles',
  enforce: 'pre',
  resolveId: { filter: { id: /\.css$/ }, handler: () => '\0no-styles' },
  load: { filter: { id: /no-styles$/ }, handler: () => '' },
};
