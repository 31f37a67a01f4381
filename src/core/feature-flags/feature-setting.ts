import { AssertionError } from '../foundation/assertion-error.ts';

const definitions = new Map<string, FeatureSetting>();

/** A feature that the service can set for each member. Its id must be unique. */
export abstract class FeatureSetting {
  constructor(readonly id: string) {
    if (definitions.has(id)) {
      throw new AssertionError(
        `Tried to define the feature setting with "${id}" multiple times! The id must be unique.`,
      );
    }
    definitions.set(id, this);
  }
}
