import { FeatureSetting } from './feature-setting.ts';

interface FeatureFlagDeclaration {
  readonly id: string;
  readonly default?: boolean;
  /** Wins over `default`. */
  readonly productionDefault?: boolean;
}

/** A feature that is on or off. */
export class FeatureFlag extends FeatureSetting {
  readonly kind = 'FeatureFlag';
  /** Used until the service has answered. Without a default the flag counts as not loaded. */
  readonly default: boolean | undefined;

  private constructor(declaration: FeatureFlagDeclaration) {
    super(declaration.id);
    this.default = declaration.productionDefault ?? declaration.default;
  }

  static create(declaration: FeatureFlagDeclaration): FeatureFlag {
    return new FeatureFlag(declaration);
  }
}
