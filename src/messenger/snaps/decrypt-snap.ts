import { readAsDataUrl } from '#core/foundation/read-as-data-url.ts';

/** These values have to match the encryption of the snap service. */
const KEY_ITERATIONS = 128;
const IV_LENGTH = 16;

/** Returns the picture as a data URL. Browsers only support decryption on pages served over https. */
export async function decryptSnap(content: ArrayBuffer, decryptionKey: string): Promise<string> {
  const password = new TextEncoder().encode(decryptionKey);
  const material = await crypto.subtle.importKey('raw', password, 'PBKDF2', false, ['deriveKey']);
  const key = await crypto.subtle.deriveKey(
    { name: 'PBKDF2', salt: password, iterations: KEY_ITERATIONS, hash: 'SHA-1' },
    material,
    { name: 'AES-CBC', length: 128 },
    false,
    ['decrypt'],
  );
  const iv = new TextEncoder().encode(decryptionKey.slice(0, IV_LENGTH));
  const picture = await crypto.subtle.decrypt({ name: 'AES-CBC', iv }, key, content);
  return readAsDataUrl(new Blob([picture], { type: 'image/png' }));
}
