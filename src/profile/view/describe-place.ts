import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';

const texts = defineTexts({
  cityAndDistance: { id: 'CITY_AND_DISTANCE', de: '{city} ({distance}km)', en: '{city} ({distance}km)' },
});

interface Place {
  readonly city?: string | null;
  readonly distance?: number | null;
}

/** Returns the member's city with its distance. Empty if one of the two isn't known. */
export function describePlace({ city, distance }: Place, i18n: I18n): string {
  const isKnown = city && typeof distance === 'number' && distance >= 0;
  return isKnown ? i18n.format(texts.cityAndDistance, { city, distance: String(distance) }) : '';
}
