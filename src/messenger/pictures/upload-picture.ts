import { postUpload, UploadStandstillError } from '#shared/post-upload.ts';

const MAX_TRIES = 3;

/**
 * Uploads a picture to the address provided by the service, again if the connection breaks. Resolves to true if the
 * service has confirmed it. If not, the picture may still have arrived.
 */
export async function uploadPicture(address: string, picture: File): Promise<boolean> {
  const form = new FormData();
  form.append('image', picture);
  for (let tries = 0; tries < MAX_TRIES; tries++) {
    try {
      return (await postUpload(address, form)).ok;
    } catch (error) {
      console.error('The picture did not reach the service', error);
      if (error instanceof UploadStandstillError) return false;
    }
  }
  return false;
}
