import { resolvePictureUrl } from './resolve-picture-url.ts';

/** The pictures of one smiley and their positions. Sizes are in px. */
export interface ImageGroup {
  /** Aligns the smiley with the baseline of the text instead of its middle. */
  readonly baseline: boolean;
  readonly containerWidth: number;
  readonly containerHeight: number;
  readonly images: readonly GroupImage[];
  /** Whether a click shows other pictures. */
  readonly clickable: boolean;
  /** If set, the smiley can only be clicked once. This applies to all smileys with the same id. */
  readonly clickOnceId: string | undefined;
}

export interface GroupImage {
  readonly url: string;
  readonly linkUrl: string | undefined;
  readonly mx: number;
  readonly my: number;
  /** The displayed size of the picture. */
  readonly pw: number;
  readonly ph: number;
  /** The room that the picture takes up next to the others. `NaN` if the service hasn't sent it. */
  readonly w: number;
  readonly h: number;
  readonly b: string | undefined;
  readonly clickUrl: string | undefined;
  readonly clickPw: number | undefined;
  readonly clickPh: number | undefined;
  readonly clickToggleOnce: boolean;
}

/** A picture in the service's format, in which numbers are strings. */
interface ImageDescriptor {
  readonly url: string;
  readonly linkUrl?: string;
  readonly pseudoCSS: Readonly<Record<string, string | undefined>>;
}

/** Returns undefined if the JSON contains no valid picture. */
export function parseSmileyImageGroup(json: string): ImageGroup | undefined {
  let descriptors: unknown;
  try {
    descriptors = JSON.parse(json);
  } catch {
    return undefined;
  }
  if (!Array.isArray(descriptors)) return undefined;
  return buildImageGroup(
    descriptors
      .filter(isImageDescriptor)
      .map(parseImage)
      .filter(image => image !== undefined),
  );
}

function isImageDescriptor(value: Partial<ImageDescriptor> | null): value is ImageDescriptor {
  const css = value?.pseudoCSS;
  return (
    typeof value?.url === 'string' &&
    typeof css?.pw === 'string' &&
    typeof css.ph === 'string' &&
    isTextOrMissing(css.b) &&
    isTextOrMissing(css.clickurl)
  );
}

const isTextOrMissing = (value: unknown) => value === undefined || value === null || typeof value === 'string';

function parseImage({ url, linkUrl, pseudoCSS: css }: ImageDescriptor): GroupImage | undefined {
  const pw = css.quadcut ?? css.mw ?? css.pw;
  const ph = css.quadcut ?? css.mh ?? css.ph;
  const scaleWidth = scaleBy(css.scalew);
  const scaleHeight = scaleBy(css.scaleh);

  const image: GroupImage = {
    url: resolvePictureUrl(url),
    linkUrl: linkUrl || undefined,
    mx: toInteger(css.mx ?? '0'),
    my: toInteger(css.my ?? '0'),
    pw: scaleWidth(toInteger(pw)),
    ph: scaleHeight(toInteger(ph)),
    w: toInteger(css.w ?? pw),
    h: toInteger(css.h ?? ph),
    b: css.b,
    clickUrl: css.clickurl ? resolvePictureUrl(css.clickurl) : undefined,
    clickPw: css.clickpw ? scaleWidth(toInteger(css.clickpw)) : undefined,
    clickPh: css.clickph ? scaleHeight(toInteger(css.clickph)) : undefined,
    clickToggleOnce: css.clicktoggleonce === '1',
  };

  const needed = [image.mx, image.my, image.pw, image.ph];
  if (image.clickUrl) needed.push(image.clickPw ?? Number.NaN, image.clickPh ?? Number.NaN);
  return needed.some(Number.isNaN) ? undefined : image;
}

const toInteger = (text: string | undefined) => Number.parseInt(text ?? '', 10);

/** Returns a function that scales a length by a percentage and rounds it up. */
function scaleBy(percentage: string | undefined): (value: number) => number {
  const percent = toInteger(percentage);
  return value => (Number.isNaN(percent) ? value : Math.ceil((value * percent) / 100));
}

function buildImageGroup(parts: readonly GroupImage[]): ImageGroup | undefined {
  let containerWidth = 0;
  const images = parts.map(part => {
    const placed = { ...part, mx: part.mx + containerWidth };
    containerWidth += part.w || 0;
    return placed;
  });
  if (images.length === 0 || containerWidth < 0) return undefined;

  return {
    baseline: Boolean(images[0]?.b),
    containerWidth,
    containerHeight: Math.max(0, ...images.map(image => image.h || 0)),
    images,
    clickable: images.some(image => image.clickUrl),
    clickOnceId: images.some(image => image.clickToggleOnce)
      ? images.findLast(image => image.linkUrl)?.linkUrl
      : undefined,
  };
}
