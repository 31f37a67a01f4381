import { getNativeShell } from './current-shell.ts';
import type { PhotoFile } from './native-shell.ts';

/** "never" if the member has denied access, "no" if the system can still ask for it. */
type PhotoPermission = 'yes' | 'never' | 'no';

const prompt = {
  promptLabelHeader: 'Foto hochladen',
  promptLabelPhoto: 'Foto auswählen',
  promptLabelPicture: 'Foto aufnehmen',
  promptLabelCancel: 'Abbrechen',
};

/**
 * Asks for permission to use photos, if the system requires it. Access to either the camera or the library is enough,
 * even if it is limited to selected photos.
 */
export async function requestPhotoPermission(): Promise<PhotoPermission> {
  const { camera, photos } = await getNativeShell().photos.requestPermissions();
  const permissions = [camera, photos];
  if (permissions.includes('granted') || photos === 'limited') return 'yes';
  return permissions.includes('denied') ? 'never' : 'no';
}

/**
 * Lets the member choose photos. Returns an empty list if they cancel. Must be called during a press, and this file
 * must already be loaded, because some browsers only open the dialog then.
 */
export async function pickPhotos(multiselect = false): Promise<readonly File[]> {
  const { platform, photos } = getNativeShell();
  if (platform === 'web') return chooseFiles(multiselect);
  try {
    const picked = multiselect ? await photos.pickImages() : [await photos.getPhoto(prompt)];
    return await Promise.all(picked.map(readPickedPhoto));
  } catch {
    return []; // the dialog reports an error when it is closed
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
    // Some browsers lose the input if it isn't part of the page while the dialog is open.
    document.body.append(input);
    input.click();
  });
}

async function readPickedPhoto({ path, format }: PhotoFile): Promise<File> {
  const content = atob(await getNativeShell().files.readFile(path));
  const bytes = Uint8Array.from(content, character => character.charCodeAt(0));
  return new File([bytes], path.slice(path.lastIndexOf('/') + 1), { type: `image/${format}` });
}
