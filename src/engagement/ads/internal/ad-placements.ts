/*
 * Turns a member's age and gender into targeting keywords and creates the ad kit's placements.
 * Each setup sends the keywords anew, but only the first one in a page's life creates placements.
 */
import type { CurrentUser } from '#connection/user/user-service.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { fullscreenPlacements } from '../fullscreen-placements.ts';
import { nativeBannerSizes } from '../native-banner-sizes.ts';

type Audience = Pick<CurrentUser, 'age' | 'gender'>;

const letters: Partial<Record<NonNullable<Audience['gender']>, string>> = { MALE: 'm', FEMALE: 'f' };

/** Returns what the ad kit may know about the member. */
export function adTargetingKeywords({ age, gender }: Audience): Readonly<Record<string, readonly string[]>> {
  const keywords: Record<string, readonly string[]> = {};
  // An age of 0 still counts, while null adds no age keywords.
  if (typeof age === 'number') {
    // An estimate from the calendar year alone: at age 30 in 2025 it gives 1995, even if the
    // birthday is still to come.
    const yearOfBirth = [String(new Date().getFullYear() - age)];
    Object.assign(keywords, { m_age: [String(age)], yearOfBirth, m_yob: yearOfBirth });
  }
  const letter = gender && letters[gender];
  if (letter) Object.assign(keywords, { gender: [letter], m_gender: [letter] });
  return keywords;
}

/** The kit keeps its placements until the page is reloaded, even when another member logs in. */
let hasPlacements = false;

export async function setupAdPlacements({ platform, ads }: NativeShell, member: Audience): Promise<void> {
  await ads.setTargetingInfo(adTargetingKeywords(member));
  if (hasPlacements) return;
  // Set before the next await, so that an overlapping call can't create the placements twice.
  hasPlacements = true;
  if (platform !== 'web') {
    await ads.createPlacement(fullscreenPlacements[platform], 'Fullscreen');
    await ads.startPlacementAutoReload(fullscreenPlacements[platform]);
  }
  // The size becomes part of the kit's type name: 320 by 53 gives Banner320x53.
  for (const [id, { width, height }] of Object.entries(nativeBannerSizes)) {
    await ads.createPlacement(id, `Banner${width}x${height}`);
  }
}
