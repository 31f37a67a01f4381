/*
 * Checks which targeting keywords come out of a member's age and gender, including members for
 * whom one or both are missing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { adTargetingKeywords } from './ad-placements.ts';

// The year of birth is counted back from today, so the clock must stand still: 2025 - 30 = 1995.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2025-06-01') }));
afterEach(() => void vi.useRealTimers());

const thirty = { m_age: ['30'], yearOfBirth: ['1995'], m_yob: ['1995'] };

// A gender without a letter yields no gender keywords at all, rather than empty ones.
test.each([
  [
    { age: 30, gender: 'FEMALE' },
    { ...thirty, gender: ['f'], m_gender: ['f'] },
  ],
  [{ age: 30, gender: 'NONBINARY_HE' }, thirty],
  [
    { age: null, gender: 'MALE' },
    { gender: ['m'], m_gender: ['m'] },
  ],
  [{ age: null, gender: 'UNKNOWN' }, {}],
] as const)('for %j, the ads get the keywords %j', (member, keywords) =>
  expect(adTargetingKeywords(member)).toEqual(keywords),
);
