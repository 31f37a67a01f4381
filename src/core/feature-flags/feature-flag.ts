import { FeatureSetting } from './feature-setting.ts';

interface FeatureFlagDeclaration {
  readonly id: string;
  readonly default?: boolean;
  /** Overrides `default` in production builds. */
  readonly productionDefault?: boolean;
}

/** A feature that is either on or off. */
export class FeatureFlag extends FeatureSetting {
  readonly kind = 'FeatureFlag';
  /** The value until the service has answered. If undefined, the flag counts as not loaded. */
  readonly default: boolean | undefined;

  private constructor(declaration: FeatureFlagDeclaration) {
    super(declaration.id);
    this.default = declaration.productionDefault ?? declaration.default;
  }

  static create(declaration: FeatureFlagDeclaration): FeatureFlag {
    return new FeatureFlag(declaration);
  }
}
