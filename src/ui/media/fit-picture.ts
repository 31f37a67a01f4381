export interface Size {
  readonly width: number;
  readonly height: number;
}

const scaleBy = ({ width, height }: Size, ratio: number): Size => ({ width: width * ratio, height: height * ratio });

/** Returns the largest size that fits into the box. Smaller pictures keep their own size unless `mayGrow` is set. */
function fitIntoBox(picture: Size, box: Size, mayGrow: boolean): Size {
  const ratio = Math.min(box.width / picture.width, box.height / picture.height);
  return scaleBy(picture, mayGrow ? ratio : Math.min(ratio, 1));
}

const fitToWidth = (picture: Size, limit: number) => scaleBy(picture, Math.min(limit / picture.width, 1));
const fitToHeight = (picture: Size, limit: number) => scaleBy(picture, Math.min(limit / picture.height, 1));

export type SizingMode = 'fixed' | 'source' | 'autoWidth' | 'autoHeight' | 'autoShortSide' | 'fit' | 'stretch';

/** Whether the picture's size depends on the available space instead of `size`. */
export const fillsAvailableSpace = (mode: SizingMode) => mode === 'fit' || mode === 'stretch';

interface Frame {
  readonly mode: SizingMode;
  /** The length that the modes from "fixed" to "autoShortSide" use, in px. */
  readonly size: number;
  /** The available space for "fit" and "stretch". Undefined until it is measured. */
  readonly available: Size | undefined;
}

/** Returns the size in which a picture is shown. Undefined until all sizes that it depends on are known. */
export function fitPicture(picture: Size | undefined, { mode, size, available }: Frame): Size | undefined {
  if (mode === 'fixed') return { width: size, height: size };
  if (!picture) return undefined;
  switch (mode) {
    case 'source':
      return picture;
    case 'autoWidth':
      return fitToHeight(picture, size);
    case 'autoHeight':
      return fitToWidth(picture, size);
    case 'autoShortSide':
      return picture.width < picture.height ? fitToHeight(picture, size) : fitToWidth(picture, size);
    case 'fit':
    case 'stretch':
      return available && fitIntoBox(picture, available, mode === 'stretch');
  }
}
