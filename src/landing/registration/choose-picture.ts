import type { ChosenImage } from './registration-store.ts';

/** Opens the device's file chooser. Calls back when somebody has chosen a picture that can be read. */
export function choosePicture(label: string, onChosen: (image: ChosenImage) => void) {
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
    reader.onload = () => onChosen({ file, base64Image: reader.result as string });
    reader.readAsDataURL(file);
  };
  // Some browsers forget a field that isn't in the page before its answer is there.
  document.body.append(field);
  field.click();
}
