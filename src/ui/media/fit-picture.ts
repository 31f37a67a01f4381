export interface Size {
  readonly width: number;
  readonly height: number;
}

const scaleBy = ({ width, height }: Size, ratio: number): Size => ({ width: width * ratio, height: height * ratio });

/** The largest size that fits. A picture that is smaller than the box keeps its own unless it may grow. */
function fitIntoBox(picture: Size, box: Size, mayGrow: boolean): Size {
  const ratio = Math.min(box.width / picture.width, box.height / picture.height);
  return scaleBy(picture, mayGrow ? ratio : Math.min(ratio, 1));
}

const fitToWidth = (picture: Size, limit: number) => scaleBy(picture, Math.min(limit / picture.width, 1));
const fitToHeight = (picture: Size, limit: number) => scaleBy(picture, Math.min(limit / picture.height, 1));

export type SizingMode = 'fixed' | 'source' | 'autoWidth' | 'autoHeight' | 'autoShortSide' | 'fit' | 'stretch';

/** Whether the picture takes the room that the layout gives it. */
export const fillsRoom = (mode: SizingMode) => mode === 'fit' || mode === 'stretch';

interface Frame {
  readonly mode: SizingMode;
  /** The length that the modes between "fixed" and "autoShortSide" keep to. */
  readonly size: number;
  /** The room for "fit" and "stretch", once it is measured. */
  readonly room: Size | undefined;
}

/** The size in which a framed picture is shown; nothing as long as something needed isn't known yet. */
export function fitPicture(picture: Size | undefined, { mode, size, room }: Frame): Size | undefined {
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
      return room && fitIntoBox(picture, room, mode === 'stretch');
  }
}
