/*
 * Draws its children depending on a feature flag, whose state it gets from the feature service in
 * the container.
 */
import type { ReactNode } from 'react';
import { useService } from '../container/container-context.ts';
import { namedObserver } from '../container/named-observer.ts';
import { $FeatureService } from '../service-ids.ts';
import type { FeatureFlag } from './feature-flag.ts';

interface ConditionalFeatureProps {
  readonly featureFlag: FeatureFlag;
  /** Shows the children if the feature is off instead of on. */
  readonly invert?: boolean;
  readonly children?: ReactNode;
}

function ConditionalFeatureView({ featureFlag, invert = false, children }: ConditionalFeatureProps) {
  // A flag that isn't loaded has the value undefined and counts as off here, so inverted children
  // are already shown while the flag is loading.
  const { isEnabled = false } = useService($FeatureService).getState(featureFlag);
  return isEnabled !== invert ? children : null;
}

export const ConditionalFeature = namedObserver('ConditionalFeature', ConditionalFeatureView);
