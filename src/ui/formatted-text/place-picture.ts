import type { GroupImage, ImageGroup } from '#core/formatted-text/smiley-image-group.ts';

/** A group without a width or height of its own can't shrink, and there are no shares of it. */
const shareOf = (length: number, whole: number) => (whole ? `${(length / whole) * 100}%` : `${length}px`);

/** Which picture of a smiley's part is shown, and where it stands in the smiley. */
export function placePicture(image: GroupImage, group: ImageGroup, isClicked: boolean) {
  const { containerWidth, containerHeight, baseline } = group;
  const width = (isClicked && image.clickPw) || image.pw;
  const height = (isClicked && image.clickPh) || image.ph;
  const free = containerHeight - height;
  return {
    url: (isClicked && image.clickUrl) || image.url,
    left: shareOf(image.mx, containerWidth),
    top: shareOf(baseline ? free + image.my : Math.ceil(free / 2), containerHeight),
    width: shareOf(width, containerWidth),
    height: shareOf(height, containerHeight),
  };
}
