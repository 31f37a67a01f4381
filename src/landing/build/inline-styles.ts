import type { Plugin } from 'vite';

/**
 * Inlines each page's styles, so that the first paint needs no further request. The link remains but is disabled: it
 * tells the loader of later scripts that the styles are already there.
 */
export function inlineStyles(): Plugin {
  return {
    name: 'landing:inline-styles',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle }) {
        if (!bundle) return html;
        return html.replace(/<link rel="stylesheet"[^>]* href="\/([^"]+)">/g, (link, file) => {
          const sheet = bundle[file];
          if (sheet?.type !== 'asset') return link;
          return `<style>${sheet.source}</style>${link.replace('>', ' disabled>')}`;
        });
      },
    },
  };
}
