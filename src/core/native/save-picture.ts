import { getNativeShell } from './current-shell.ts';

/** Puts a picture where the member finds it again: among the downloads, or in the photo library of iOS. */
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

/** Browsers open a picture of another server instead of saving it, so it is fetched first. */
async function download(url: string, fileName: string): Promise<void> {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The picture could not be loaded: ${response.status}`);
  const href = URL.createObjectURL(await response.blob());
  Object.assign(document.createElement('a'), { href, download: fileName }).click();
  // Some browsers read the address only after the click.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
}
