import { picturesBase, serverOrigins } from '#shared/deployment.ts';

const resources = new URL('/res/', picturesBase).href;
const urls = new Map<string, string | undefined>();

/** Returns the address of a channel's picture. Undefined for a channel without one. */
export function resolveChannelPictureUrl(path: string | null | undefined, small: boolean): string | undefined {
  if (!path || path.endsWith('-')) return undefined;
  const key = `${path}\0${small}`;
  if (!urls.has(key)) urls.set(key, resolve(repairElidedPath(path), small));
  return urls.get(key);
}

function resolve(path: string, small: boolean): string {
  if (path.startsWith('pics/fotos/')) {
    return `${serverOrigins.DE.chat}/${small ? path.replace('-myc0l0p&', '-myc0m0p&') : path}`;
  }
  if (path.startsWith('//')) return `https:${path}`;
  if (/^https?:\/\//.test(path)) return path;
  return resources + (small ? path.replace(/^pics\//, 'picsm/') : path);
}

/** Restores the file ending of long names that the service has shortened with "...". */
function repairElidedPath(path: string): string {
  const cut = path.indexOf('...');
  if (cut < 0) return path;
  const start = path.slice(0, cut);
  if (!path.endsWith('.')) return start + path.slice(path.lastIndexOf('.')).replace(/\?.*/, '');
  const ending = /\.[^.]{2,3}(?=\.\.\.)/.exec(path)?.[0] ?? '';
  return start.endsWith(ending) ? start : start + ending;
}
