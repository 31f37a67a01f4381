import { expect, test } from 'vitest';
import { draggedCardStyle } from './swipe-motion.ts';

test.each([
  [150, 'rotateZ(12.5deg) translateX(150px) translateY(8px)', 0.5],
  [450, 'rotateZ(25deg) translateX(450px) translateY(8px)', 0],
  [-450, 'rotateZ(-37.5deg) translateX(-450px) translateY(8px)', 0],
])('a card dragged by %d px is rotated, moved and faded', (dx, transform, opacity) => {
  expect(draggedCardStyle(dx, 8)).toEqual({ transform, opacity });
});
