/*
 * Draws progress as two SVG circles of the same shape: a full one as the track, and on top a
 * dashed one whose dash is as long as the percentage. The same number goes to the ARIA value and
 * to `children`.
 */
import type { ReactNode } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { type Color, colorVariable } from '#ui/theme/color-variable.ts';

interface CircularProgressProps {
  /** From 0 to 100. */
  percentage: number;
  size: number;
  fillColor?: Color;
  backgroundColor?: Color;
  strokeWidth?: 'thick' | 'thin';
  ariaLabel?: string;
  /** Returns the content for the middle of the ring. */
  children?: (percentage: number) => ReactNode;
}

/**
 * In units of the 100 wide view box, not in pixels, so a thick stroke takes 14% of the ring's
 * width at any `size`.
 */
const strokeWidths = { thick: 14, thin: 7 };

/** A ring that fills up with the progress. */
export function CircularProgress(props: CircularProgressProps) {
  const { percentage, size, fillColor = 'teal-500', backgroundColor = '#ededed', children } = props;
  const strokeWidth = strokeWidths[props.strokeWidth ?? 'thick'];
  // A stroke is centred on its path, so half of it is taken off the radius. Thick gives 50 - 7 =
  // 43, and the outer edge lies exactly at 50, where the view box would cut off anything wider.
  const ring = { cx: 50, cy: 50, r: 50 - strokeWidth / 2, fill: 'none', strokeWidth };
  return (
    <Flex
      position="relative"
      size={size}
      flexShrink={0}
      placeItems="center"
      ariaRole="progressbar"
      ariaLabel={props.ariaLabel}
      ariaValueMin={0}
      ariaValueMax={100}
      ariaValueNow={percentage}
    >
      <svg viewBox="0 0 100 100" aria-hidden style={{ position: 'absolute', inset: 0, transform: 'rotate(-90deg)' }}>
        <circle {...ring} stroke={colorVariable(backgroundColor)} />
        <circle
          {...ring}
          stroke={colorVariable(fillColor)}
          pathLength={100}
          strokeDasharray={`${percentage} 100`}
          style={{ transition: 'stroke-dasharray 0.5s ease' }}
        />
      </svg>
      {children?.(percentage)}
    </Flex>
  );
}
