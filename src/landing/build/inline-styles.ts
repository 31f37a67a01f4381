import type { Plugin } from 'vite';

/**
 * Puts each page's styles into the page, so that its first paint waits for nothing else. The link stays behind, switched
 * off: by it the loader of later scripts knows that the styles are there.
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
