import { useState } from 'preact/hooks';
import { registrationWizard } from './wizard.ts';

/**
 * Gives a question to ask before touching what the steps share: is the step that draws this still the current one? It
 * stays for a moment while it slides out, and what it began may end later still.
 */
export function useIsCurrentStep(): () => boolean {
  const { currentStepIndex } = registrationWizard;
  const [ownIndex] = useState(currentStepIndex.value);
  return () => currentStepIndex.value === ownIndex;
}
