interface Size {
  readonly width: number;
  readonly height: number;
}

interface FittedSize extends Size {
  readonly scale: number;
}

interface AppSize {
  readonly isResponsive?: boolean;
  /** 0 where the app takes what it gets. */
  readonly displayWidth: number;
  readonly displayHeight: number;
}

/** An app of a fixed size is made smaller until it fits, and never larger. Every other one gets all the room. */
export function fitApp({ isResponsive, displayWidth, displayHeight }: AppSize, room: Size): FittedSize {
  if (isResponsive) return { ...room, scale: 1 };
  const width = displayWidth || room.width;
  const height = displayHeight || room.height;
  return { width, height, scale: scaleToFit({ width, height }, room) };
}

/** A room that isn't measured yet has no size. */
function scaleToFit(app: Size, room: Size): number {
  const scale = Math.min(room.width / app.width, room.height / app.height, 1);
  return Number.isFinite(scale) ? scale : 1;
}
