/*
 * Keeps the state of each feature setting and creates it when it is first asked for. Reading,
 * setting and resetting a flag all go through `getState`, so they work on the same state object.
 * Variants have no shortcuts here and are set on their state.
 */
import { failUnexpectedCase } from '../foundation/assertion-error.ts';
import { LazyMap } from '../foundation/caches.ts';
import { type FeatureEnum, FeatureEnumState } from './feature-enum.ts';
import type { FeatureFlag } from './feature-flag.ts';
import { FeatureFlagState } from './feature-flag-state.ts';

/** Returns the state of all features. A flag that isn't loaded counts as off. */
export class FeatureService {
  private readonly flagStates = new LazyMap((flag: FeatureFlag) => new FeatureFlagState(flag));
  private readonly enumStates = new LazyMap((feature: FeatureEnum) => new FeatureEnumState(feature));

  getState(flag: FeatureFlag): FeatureFlagState;
  getState(feature: FeatureEnum): FeatureEnumState;
  getState(feature: FeatureFlag | FeatureEnum): FeatureFlagState | FeatureEnumState {
    switch (feature.kind) {
      case 'FeatureFlag':
        return this.flagStates.get(feature);
      case 'FeatureEnum':
        return this.enumStates.get(feature);
      default:
        return failUnexpectedCase(feature);
    }
  }

  /**
   * Returns false for an empty list. Stops at the first flag that is on, so an observer depends
   * only on the flags read up to there.
   */
  hasSomeFlagsEnabled(flags: readonly FeatureFlag[]): boolean {
    return flags.some(flag => this.getState(flag).isEnabled);
  }

  setFeatureFlagEnabled(flag: FeatureFlag, enabled: boolean): void {
    this.getState(flag).setEnable(enabled);
  }

  /**
   * Returns the flag to its default, or to "not loaded" if it has none. Promises still pending
   * from before stay unresolved.
   */
  resetFeatureFlag(flag: FeatureFlag): void {
    this.getState(flag).reset();
  }
}
