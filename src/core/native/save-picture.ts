import { getNativeShell } from './current-shell.ts';

/** Saves a picture to the downloads, or to the photo library on iOS. */
export async function savePicture(url: string, fileName: string): Promise<void> {
  const { platform, files, photos } = getNativeShell();
  switch (platform) {
    case 'android':
      return files.downloadFile({ url, directory: 'ExternalStorage', path: `Download/${fileName}` });
    case 'ios':
      return photos.savePhoto({ fileName, path: url });
    case 'web':
      return download(url, fileName);
  }
}

/** Loads the picture first, because browsers open a picture from another server instead of saving it. */
async function download(url: string, fileName: string): Promise<void> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The picture could not be loaded: ${response.status}`);
  const href = URL.createObjectURL(await response.blob());
  Object.assign(document.createElement('a'), { href, download: fileName }).click();
  // Released later, because some browsers only read the URL after the click.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
