import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

const ASSET_TAG = /\s*<(?:script type="module"|link rel="(?:modulepreload|stylesheet)")[^>]*>(?:<\/script>)?/g;

/** Chunks that the client requests as soon as it runs. They are loaded together with it. */
const neededAfterLogin = ['login', 'channel'];

/**
 * Passes the names of the client's files to the inline script of the HTML page. If a login is stored, the script loads
 * them at once. Otherwise it waits until the login page has been loaded.
 */
export function startPage(): Plugin {
  return {
    name: 'start-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const tags = html.match(ASSET_TAG) ?? [];
        const address = (tag: string) => tag.match(/(?:src|href)="([^"]+)"/)![1]!;
        const followers = neededAfterLogin.flatMap(name =>
          Object.values(bundle).filter(file => file.type === 'chunk' && file.name === name),
        ) as Rolldown.OutputChunk[];
        const files = {
          script: address(tags.find(tag => tag.includes('<script'))!),
          styles: tags.filter(tag => tag.includes('stylesheet')).map(address),
          followers: {
            scripts: followers.map(({ fileName }) => `/${fileName}`),
            styles: followers
              .flatMap(({ viteMetadata }) => [...(viteMetadata?.importedCss ?? [])])
              .map(file => `/${file}`),
          },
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
