import murvelCoin from '#ui/pictures/murvel/coin.svg';
import kiss from '#ui/pictures/profile/kiss.svg';
import { createIcon } from './create-icon.tsx';

export const IconMurvel = createIcon(
  <svg viewBox="0 0 24 24" aria-hidden>
    <image href={murvelCoin} x={4} y={6} width={17} height={13} />
  </svg>,
  'IconMurvel',
);
export const IconKiss = createIcon(
  <svg viewBox="0 0 28 28" aria-hidden>
    <image href={`${kiss}#still`} width={28} height={28} />
  </svg>,
  'IconKiss',
);
