import { getNativeShell } from './current-shell.ts';
import type { PhotoFile } from './native-shell.ts';

export type PhotoPermission = 'yes' | 'never' | 'no';

const prompt = {
  promptLabelHeader: 'Foto hochladen',
  promptLabelPhoto: 'Foto auswählen',
  promptLabelPicture: 'Foto aufnehmen',
  promptLabelCancel: 'Abbrechen',
};

/**
 * Asks the member where the system wants that. One of camera and library is enough, and so are the photos that they have
 * selected for the app ("limited").
 */
export async function requestPhotoPermission(): Promise<PhotoPermission> {
  const { camera, photos } = await getNativeShell().photos.requestPermissions();
  const permissions = [camera, photos];
  if (permissions.includes('granted') || photos === 'limited') return 'yes';
  return permissions.includes('denied') ? 'never' : 'no';
}

/**
 * The photos that the member chooses; none if they change their mind. To be called within a press, with this file
 * loaded before it: some browsers refuse a chooser that comes later.
 */
export async function pickPhotos(multiselect = false): Promise<readonly File[]> {
  const { platform, photos } = getNativeShell();
  if (platform === 'web') return chooseFiles(multiselect);
  try {
    const picked = multiselect ? await photos.pickImages() : [await photos.getPhoto(prompt)];
    return await Promise.all(picked.map(readPickedPhoto));
  } catch {
    return []; // a picker that is closed says so by an error
  }
}

function chooseFiles(multiple: boolean): Promise<readonly File[]> {
  return new Promise(resolve => {
    const properties = { type: 'file', accept: 'image/*', multiple, hidden: true };
    const input = Object.assign(document.createElement('input'), properties);
    const end = (files: readonly File[]) => {
      input.remove();
      resolve(files);
    };
    input.onchange = () => end([...(input.files ?? [])]);
    input.oncancel = () => end([]);
    // Some browsers forget a field that isn't in the page before its answer is there.
    document.body.append(input);
    input.click();
  });
}

async function readPickedPhoto({ path, format }: PhotoFile): Promise<File> {
  const content = atob(await getNativeShell().files.readFile(path));
  const bytes = Uint8Array.from(content, character => character.charCodeAt(0));
  return new File([bytes], path.slice(path.lastIndexOf('/') + 1), { type: `image/${format}` });
}
