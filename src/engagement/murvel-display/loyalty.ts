import { picturesBase } from '#shared/deployment.ts';

/** Ordered from the lowest level. The names are the same in every language. */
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

/** Returns undefined for levels introduced after this release. */
export function findLoyaltyLevel(level: number): { readonly name: string; readonly iconUrl: string } | undefined {
  const name = loyaltyLevels[level];
  if (!name) return undefined;
  const path = `/static/images/loyalty-system/${name.toLowerCase()}-icon.svg`;
  return { name, iconUrl: new URL(path, picturesBase).href };
}

export const loyaltyWarningColors = { LEVEL_LOSS: 'red-600', POINT_LOSS: 'orange-500' } as const;

export type LoyaltyWarning = keyof typeof loyaltyWarningColors;
