/*
 * Checks findDueFeatures with a single feature on the web platform at a fixed time. Each row
 * states only how it differs from the defaults, which describe a feature that is due.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FeatureFlag } from '#core/feature-flags/feature-flag.ts';
import { type FeatureEntry, findDueFeatures } from './due-features.ts';

// Without an offset, this is read as local time, like the end dates below, so the rows don't
// depend on the machine's time zone.
beforeEach(() => vi.useFakeTimers({ now: new Date('2026-05-10T15:00') }));
afterEach(() => vi.useRealTimers());

const featureFlag = FeatureFlag.create({ id: 'test.onboarding' });

test.each<[string, Partial<FeatureEntry>, { shown?: string[]; isOn?: boolean }, boolean]>([
  ['a feature that is on', {}, {}, true],
  ['a feature that is off', {}, { isOn: false }, false],
  ['a feature that the member knows', {}, { shown: ['test.onboarding'] }, false],
  ['a feature for this platform', { platforms: ['ios', 'web'] }, {}, true],
  ['a feature for another platform', { platforms: ['ios'] }, {}, false],
  ['a feature whose announcement ended this morning', { endDate: new Date('2026-05-10T08:00') }, {}, true],
  ['a feature whose announcement ended yesterday', { endDate: new Date('2026-05-09T23:00') }, {}, false],
])('decides whether to announce %s', (_name, entry, { shown = [], isOn = true }, isDue) => {
  // The row's entry is spread last so that it can override the defaults.
  const features = [{ featureFlag, items: [], ...entry }];
  const due = findDueFeatures(features, { platform: 'web', shown, isEnabled: () => isOn });
  expect(due).toEqual(isDue ? features : []);
});
