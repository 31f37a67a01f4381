interface Size {
  readonly width: number;
  readonly height: number;
}

interface FittedSize extends Size {
  readonly scale: number;
}

interface AppSize {
  readonly isResponsive?: boolean;
  /** 0 if the app has no fixed width. */
  readonly displayWidth: number;
  readonly displayHeight: number;
}

/** Scales an app of a fixed size down until it fits. All other apps get the whole space. */
export function fitApp({ isResponsive, displayWidth, displayHeight }: AppSize, room: Size): FittedSize {
  if (isResponsive) return { ...room, scale: 1 };
  const width = displayWidth || room.width;
  const height = displayHeight || room.height;
  return { width, height, scale: scaleToFit({ width, height }, room) };
}

/** Returns 1 while the available space hasn't been measured. */
function scaleToFit(app: Size, room: Size): number {
  const scale = Math.min(room.width / app.width, room.height / app.height, 1);
  return Number.isFinite(scale) ? scale : 1;
}
