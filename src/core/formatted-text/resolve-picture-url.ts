import { picturesBase } from '#shared/deployment.ts';

/** The address of a smiley, an icon or the like, which texts name by its path among the pictures. */
export function resolvePictureUrl(url: string): string {
  return /^(https?:)?\/\//.test(url) ? url : picturesBase + url.replace(/^pics\//, '');
}
