import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

const ASSET_TAG = /\s*<(?:script type="module"|link rel="(?:modulepreload|stylesheet)")[^>]*>(?:<\/script>)?/g;

/** Chunks that the client asks for as soon as it runs. They travel while it is still being read. */
const neededAfterLogin = ['login', 'channel'];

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
