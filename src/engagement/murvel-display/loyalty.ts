import { picturesBase } from '#shared/deployment.ts';

/** From the lowest on. Their names are the same in every language. */
const loyaltyLevels = [
  'Kieselstein',
  'Bernstein',
  'Rosenquarz',
  'Amethyst',
  'Topas',
  'Smaragd',
  'Saphir',
  'Rubin',
  'Diamant',
];

export function loyaltyIconUrl(level: number): string | undefined {
  const name = loyaltyLevels[level]?.toLowerCase();
  return name && new URL(`/static/images/loyalty-system/${name}-icon.svg`, picturesBase).href;
}

export const loyaltyWarningColors = { LEVEL_LOSS: 'red-600', POINT_LOSS: 'orange-500' } as const;

export type LoyaltyWarning = keyof typeof loyaltyWarningColors;
