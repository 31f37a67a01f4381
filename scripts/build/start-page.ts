import type { HtmlTagDescriptor, Plugin } from 'vite';

const ASSET_TAG = /\s*<(?:script type="module"|link rel="(?:modulepreload|stylesheet)")[^>]*>(?:<\/script>)?/g;

/**
 * Hands the client's files to the inline lines of the host page, which fetch them at once when a login is stored,
 * and otherwise leave the line free until the login page has arrived.
 */
export function startPage(): Plugin {
  return {
    name: 'start-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(html) {
        const tags = html.match(ASSET_TAG) ?? [];
        const address = (tag: string) => tag.match(/(?:src|href)="([^"]+)"/)![1]!;
        const files = {
          scripts: tags.filter(tag => tag.includes('<script')).map(address),
          preloads: tags.filter(tag => tag.includes('modulepreload')).map(address),
          styles: tags.filter(tag => tag.includes('stylesheet')).map(address),
        };
        const list: HtmlTagDescriptor = {
          tag: 'script',
          children: `window.clientFiles=${JSON.stringify(files)}`,
          injectTo: 'head',
        };
        return { html: html.replace(ASSET_TAG, ''), tags: [list] };
      },
    },
  };
}
