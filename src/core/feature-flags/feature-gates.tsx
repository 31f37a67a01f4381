/*
 * Creates pairs of components that show their child only while a flag is on, or only while it is
 * off. Both leave the decision to `ConditionalFeature` and hand their further props to the child.
 */
import { cloneElement, type ReactElement } from 'react';
import { ConditionalFeature } from './conditional-feature.tsx';
import type { FeatureFlag } from './feature-flag.ts';
import { authenticityFlag, nickSwitchFlag, tanSystemEnabled } from './flags.ts';

interface GateProps {
  readonly children: ReactElement<Record<string, unknown>>;
  /** Passed on to the child. Lists and menus add props to their items in this way. */
  readonly [property: string]: unknown;
}

/**
 * Call this once for each flag, outside of components. Each call returns new component types, so a
 * gate created while drawing would make React discard the state of its content every time.
 */
export function createFeatureGate(featureFlag: FeatureFlag) {
  // The child must be a single element, because `cloneElement` can't add props to a text or a
  // list.
  function OnActive({ children, ...further }: GateProps) {
    return <ConditionalFeature featureFlag={featureFlag}>{cloneElement(children, further)}</ConditionalFeature>;
  }

  function OnInactive({ children, ...further }: GateProps) {
    return (
      <ConditionalFeature featureFlag={featureFlag} invert>
        {cloneElement(children, further)}
      </ConditionalFeature>
    );
  }

  return { OnActive, OnInactive };
}

export const AuthenticityFeature = createFeatureGate(authenticityFlag);
export const NickSwitchFeature = createFeatureGate(nickSwitchFlag);
export const TanSystemFeature = createFeatureGate(tanSystemEnabled);
