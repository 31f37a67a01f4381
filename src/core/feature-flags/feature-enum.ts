/*
 * Defines features with several variants and holds the variant that applies. A definition lists
 * the valid values and registers its id through the base class, which throws if the id is taken.
 * The state begins with the default, if there is one, and every later value passes through
 * `setValue`, which informs MobX observers and those waiting for the promise.
 */
import { action, observableRef } from 'mobx';
import { AssertionError } from '../foundation/assertion-error.ts';
import { Deferred } from '../foundation/deferred.ts';
import { FeatureSetting } from './feature-setting.ts';

/** A feature with several variants. */
export class FeatureEnum<TValue extends string = string> extends FeatureSetting {
  readonly kind = 'FeatureEnum';
  readonly default: TValue | undefined;

  constructor(
    id: string,
    readonly values: ReadonlySet<TValue>,
    defaultValue?: TValue,
  ) {
    super(id);
    this.default = defaultValue;
  }
}

/** The variant that the service has chosen for the logged-in member. Undefined until it is loaded. */
export class FeatureEnumState<TValue extends string = string> {
  @observableRef accessor value: TValue | undefined;

  private readonly firstValue = new Deferred<TValue>();

  constructor(private readonly feature: FeatureEnum<TValue>) {
    // The default is checked like any other value, so one that isn't in `values` makes the
    // constructor throw.
    if (feature.default !== undefined) this.setValue(feature.default);
  }

  get valuePromise(): Promise<TValue> {
    return this.firstValue.promise;
  }

  get valueAssertLoaded(): TValue {
    if (this.value !== undefined) return this.value;
    throw new AssertionError(`Flag "${this.feature.id}" was expected to be loaded, but was not!`);
  }

  @action('Set feature enum') setValue(value: TValue): void {
    const { id, values } = this.feature;
    // Checked before anything changes, so an unknown value leaves the former one in place.
    if (!values.has(value)) {
      const valid = [...values].map(other => `"${other}"`).join(', ');
      throw new AssertionError(`Invalid value "${value}" for feature enum "${id}". Valid values are ${valid}`);
    }
    this.value = value;
    // A promise settles only once, so later changes can be seen only in `value`.
    this.firstValue.resolve(value);
  }
}
