/**
 * Opens the browser's file dialog through an input that is never added to the page, and reads the
 * chosen file into a data URL.
 */
interface PickedPicture {
  readonly name: string;
  /** As a data URL. */
  readonly image: string;
}

/** Lets the member choose one picture; nothing if they change their mind. */
export async function pickPicture(): Promise<PickedPicture | undefined> {
  const file = await new Promise<File | undefined>(resolve => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
    // The list is empty if no file was chosen, which gives undefined, just as cancelling does.
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
  return file && { name: file.name, image: await readAsBase64(file) };
}

function readAsBase64(file: File): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    // The result is typed as text or a buffer; readAsDataURL yields text, so String only settles
    // the type.
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}
