/*
 * Defines the pixel ranges of the size classes and turns them into media queries. Neighbouring
 * ranges differ by 1 px, so no whole pixel size matches two classes.
 */
import type { ScreenHeight, ScreenWidth } from '#core/modules/view-config.ts';

/** Inclusive limits in px. Undefined means no limit. */
interface ScreenRange {
  readonly min?: number;
  readonly max?: number;
}

export const screenWidthRanges: Readonly<Record<ScreenWidth, ScreenRange>> = {
  XS: { max: 740 },
  S: { min: 741, max: 991 },
  M: { min: 992, max: 1357 },
  L: { min: 1358, max: 1635 },
  XL: { min: 1636 },
};

/**
 * Heights have no class M, so S is followed directly by L.
 */
export const screenHeightRanges: Readonly<Record<ScreenHeight, ScreenRange>> = {
  XS: { max: 500 },
  S: { min: 501, max: 700 },
  L: { min: 701, max: 800 },
  XL: { min: 801 },
};

export const isStackedWidth = (width: ScreenWidth) => width === 'XS' || width === 'S';

/**
 * The width class S gives "(min-width: 741px) and (max-width: 991px)", while XL has only the lower
 * bound.
 */
export function toMediaQuery(dimension: 'width' | 'height', { min, max }: ScreenRange): string {
  const bounds = [min && `(min-${dimension}: ${min}px)`, max && `(max-${dimension}: ${max}px)`];
  return bounds.filter(Boolean).join(' and ');
}
