/*
 * Draws a filled check mark in a fixed green, which neither the surface nor the `color` prop
 * changes.
 */
import { createIcon } from './create-icon.tsx';

export const IconGreenCheckMark = createIcon(
  <svg viewBox="0 0 24 20" fill="#8ADE34" aria-hidden>
    <path d="M7.87 18.27Q9 19.4 10.13 18.27L22.37 6.03Q23.5 4.9 22.37 3.77L20.83 2.23Q19.7 1.1 18.57 2.23L9.35 11.45Q9 11.8 8.65 11.45L5.43 8.23Q4.3 7.1 3.17 8.23L1.63 9.77Q.5 10.9 1.63 12.03z" />
  </svg>,
  'IconGreenCheckMark',
);
