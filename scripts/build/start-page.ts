import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

const ASSET_TAG = /\s*<(?:script type="module"|link rel="(?:modulepreload|stylesheet)")[^>]*>(?:<\/script>)?/g;

/** Chunks that the client requests as soon as it runs. They are loaded together with it. */
const neededAfterLogin = ['login', 'channel'];

/** Returns the name of the list of all files that the start doesn't need. The script's hash covers their names. */
const laterFilesOf = (script: string) => script.replace(/\.js$/, '.later.json');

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
        const script = address(tags.find(tag => tag.includes('<script'))!);
        const files = {
          script,
          styles: tags.filter(tag => tag.includes('stylesheet')).map(address),
          followers: {
            scripts: followers.map(({ fileName }) => `/${fileName}`),
            styles: followers
              .flatMap(({ viteMetadata }) => [...(viteMetadata?.importedCss ?? [])])
              .map(file => `/${file}`),
          },
          later: laterFilesOf(script),
        };
        const list: HtmlTagDescriptor = {
          tag: 'script',
          children: `window.clientFiles=${JSON.stringify(files)}`,
          injectTo: 'head',
        };
        return { html: html.replace(ASSET_TAG, ''), tags: [list] };
      },
    },
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        const files = Object.values(bundle);
        const isNeededAtStart = (file: (typeof files)[number]) =>
          file.type === 'chunk' && (file.isEntry || neededAfterLogin.includes(file.name));
        // German and English texts don't need the fonts with further letters.
        const later = files.filter(
          file =>
            file.fileName.startsWith('assets/') && !file.fileName.includes('-latin-ext-') && !isNeededAtStart(file),
        );
        this.emitFile({
          type: 'asset',
          fileName: laterFilesOf(files.find(file => file.type === 'chunk' && file.isEntry)!.fileName),
          source: JSON.stringify(later.map(({ fileName }) => `/${fileName}`)),
        });
      },
    },
  };
}
