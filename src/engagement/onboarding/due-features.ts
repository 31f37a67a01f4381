import type { FeatureFlag } from '#core/feature-flags/feature-flag.ts';
import { daysAgo } from '#core/i18n/day-texts.ts';
import type { ShellPlatform } from '#core/native/native-shell.ts';
import type { InfoItem } from './info-item.ts';

/** A new feature. Its pages are shown once to each member who has it. */
export interface FeatureEntry {
  readonly featureFlag: FeatureFlag;
  /** All platforms if empty or missing. */
  readonly platforms?: readonly ShellPlatform[];
  /** The last day on which the pages are shown. */
  readonly endDate?: Date;
  readonly items: readonly InfoItem[];
}

interface Circumstances {
  readonly platform: ShellPlatform;
  /** The ids of the feature flags whose pages the member has already seen. */
  readonly shown: readonly string[];
  readonly isEnabled: (flag: FeatureFlag) => boolean;
}

export function findDueFeatures(
  features: readonly FeatureEntry[],
  { platform, shown, isEnabled }: Circumstances,
): readonly FeatureEntry[] {
  return features.filter(
    ({ featureFlag, platforms = [], endDate }) =>
      (platforms.length === 0 || platforms.includes(platform)) &&
      !shown.includes(featureFlag.id) &&
      isEnabled(featureFlag) &&
      (!endDate || daysAgo(endDate.getTime()) <= 0),
  );
}
