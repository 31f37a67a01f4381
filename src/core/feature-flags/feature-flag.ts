import { AssertionError } from '../foundation/assertion-error.ts';

interface FeatureFlagDeclaration {
  readonly id: string;
  readonly default?: boolean;
  /** Wins over `default`. */
  readonly productionDefault?: boolean;
}

const definedIds = new Set<string>();

/** A feature that the service switches on for single members. */
export class FeatureFlag {
  readonly id: string;
  /** Holds until the service has answered; without it the flag counts as not loaded. */
  readonly default: boolean | undefined;

  private constructor(declaration: FeatureFlagDeclaration) {
    this.id = declaration.id;
    this.default = declaration.productionDefault ?? declaration.default;
  }

  static create(declaration: FeatureFlagDeclaration): FeatureFlag {
    const { id } = declaration;
    if (definedIds.has(id)) {
      throw new AssertionError(
        `Tried to define the feature setting with "${id}" multiple times! The id must be unique.`,
      );
    }
    definedIds.add(id);
    return new FeatureFlag(declaration);
  }
}
