import type { ChosenImage } from './registration-store.ts';

interface PictureHandlers {
  onChosen: (image: ChosenImage) => void;
  /** Called with the name of a file that the browser can't display. */
  onRefused: (fileName: string) => void;
}

/** Opens the device's file chooser. No handler is called if the visitor cancels it. */
export function choosePicture(label: string, { onChosen, onRefused }: PictureHandlers) {
  const field = document.createElement('input');
  field.type = 'file';
  field.accept = 'image/*';
  field.ariaLabel = label;
  field.hidden = true;
  field.oncancel = () => field.remove();
  field.onchange = () => {
    const file = field.files?.[0];
    field.remove();
    if (!file) return;
    const reader = new FileReader();
    reader.onload = () => {
      const picture = new Image();
      picture.src = reader.result as string;
      picture.decode().then(
        () => onChosen({ file, base64Image: picture.src }),
        () => onRefused(file.name),
      );
    };
    reader.onerror = () => onRefused(file.name);
    reader.readAsDataURL(file);
  };
  // Some browsers drop a field that isn't part of the page before a file is chosen.
  document.body.append(field);
  field.click();
}
