import { useState } from 'preact/hooks';
import { registrationWizard } from './wizard.ts';

/**
 * Returns a function that tells whether the component's step is still the current one. Check this before changing
 * anything that the steps share: a step remains mounted while it slides out, and its requests may end even later.
 */
export function useIsCurrentStep(): () => boolean {
  const { currentStepIndex } = registrationWizard;
  const [ownIndex] = useState(currentStepIndex.value);
  return () => currentStepIndex.value === ownIndex;
}
