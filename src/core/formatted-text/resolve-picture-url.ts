import { picturesBase } from '#shared/deployment.ts';

/** Returns the full URL of a picture that a text refers to by its path, such as a smiley or an icon. */
export function resolvePictureUrl(url: string): string {
  return /^(https?:)?\/\//.test(url) ? url : picturesBase + url.replace(/^pics\//, '');
}
