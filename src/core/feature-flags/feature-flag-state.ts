import { action, observable } from 'mobx';
import { AssertionError } from '../foundation/assertion-error.ts';
import { Deferred } from '../foundation/deferred.ts';
import type { FeatureFlag } from './feature-flag.ts';

/** Whether a feature is on for the logged-in member. Undefined until it is loaded. */
export class FeatureFlagState {
  @observable accessor isEnabled: boolean | undefined;

  private firstValue = new Deferred<boolean>();

  constructor(private readonly flag: FeatureFlag) {
    if (flag.default !== undefined) this.setEnable(flag.default);
  }

  /** Resolves when the flag is loaded. Never resolves if the service doesn't send the flag for this member. */
  get isEnabledPromise(): Promise<boolean> {
    return this.firstValue.promise;
  }

  get isEnabledAssertLoaded(): boolean {
    if (this.isEnabled !== undefined) return this.isEnabled;
    throw new AssertionError(`Flag "${this.flag.id}" was expected to be loaded, but was not!`);
  }

  @action('Set feature flag') setEnable(value: boolean): void {
    this.isEnabled = value;
    this.firstValue.resolve(value);
  }

  /** Discards pending promises, because they belong to the previous member. */
  @action('Reset feature flag') reset(): void {
    this.isEnabled = undefined;
    this.firstValue = new Deferred();
    if (this.flag.default !== undefined) this.setEnable(this.flag.default);
  }
}
