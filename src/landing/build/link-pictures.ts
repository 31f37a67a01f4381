import type { Plugin } from 'vite';

/** Replaces the source paths of pictures in the islands' data with their public addresses. */
export function linkPictures(): Plugin {
  let base = '/';
  return {
    name: 'landing:link-pictures',
    configResolved(config) {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle }) {
        const assets = Object.values(bundle ?? {}).filter(file => file.type === 'asset');
        return html.replace(/(?<="filename":"\/)pictures\/[^"]+/g, picture => {
          if (!bundle) return base.slice(1) + picture;
          const asset = assets.find(({ originalFileNames }) => originalFileNames.includes(picture));
          if (!asset) throw new Error(`No page shows ${picture}`);
          return asset.fileName;
        });
      },
    },
  };
}
