import { LazyMap } from '../foundation/caches.ts';
import type { FeatureFlag } from './feature-flag.ts';
import { FeatureFlagState } from './feature-flag-state.ts';

/** Knows which features are on. A flag that isn't loaded counts as off. */
export class FeatureService {
  private readonly states = new LazyMap((flag: FeatureFlag) => new FeatureFlagState(flag));

  getState(flag: FeatureFlag): FeatureFlagState {
    return this.states.get(flag);
  }

  hasSomeFlagsEnabled(flags: readonly FeatureFlag[]): boolean {
    return flags.some(flag => this.getState(flag).isEnabled);
  }

  setFeatureFlagEnabled(flag: FeatureFlag, enabled: boolean): void {
    this.getState(flag).setEnable(enabled);
  }

  resetFeatureFlag(flag: FeatureFlag): void {
    this.getState(flag).reset();
  }
}
