import type { GroupImage, ImageGroup } from '#core/formatted-text/smiley-image-group.ts';

/** Returns a percentage of the group's size. A group without a size can't shrink, so px are used there. */
const shareOf = (length: number, whole: number) => (whole ? `${(length / whole) * 100}%` : `${length}px`);

/** Returns the picture to show for one part of a smiley, and its position in the smiley. */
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
