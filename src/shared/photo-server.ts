import { uploadHosts } from './deployment.ts';

export type PhotoServerRefusal = 'FAKE_SUSPECT' | 'BLOCKED' | 'UNKNOWN_ERROR';

/**
 * Parses the photo server's answer to a request for an upload address. Refusals also have a success status, and differ
 * only in their text.
 */
export function readUploadAddress(
  succeeded: boolean,
  answer: string,
): { address: string } | { refusal: PhotoServerRefusal } {
  if (succeeded) {
    if (answer.startsWith('FALSE|FakeSuspect')) return { refusal: 'FAKE_SUSPECT' };
    if (answer.startsWith('FALSE|Blocked')) return { refusal: 'BLOCKED' };
    // All other refusals aren't web addresses: "FALSE…", "This document does not exist", or an empty text.
    const address = /^https?:/i.test(answer) && parseAddress(answer);
    if (address) return { address: reachable(address).href };
  }
  return { refusal: 'UNKNOWN_ERROR' };
}

function parseAddress(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}

function reachable(address: URL): URL {
  const { named, reached } = uploadHosts;
  if (named && reached && address.host === named) address.host = reached;
  return address;
}

/** Returns the form that the photo server expects for an uploaded picture. */
export function pictureUploadForm(picture: File): FormData;
export function pictureUploadForm(picture: Blob, name: string): FormData;
export function pictureUploadForm(picture: Blob, name?: string): FormData {
  const form = new FormData();
  form.append('submitElement', 'nojava');
  if (name === undefined) form.append('uploadFile', picture);
  else form.append('uploadFile', picture, name);
  return form;
}
