import { useLayoutEffect } from 'preact/hooks';
import { useIsCurrentStep } from './use-is-current-step.ts';
import { registrationWizard } from './wizard.ts';

/** Enables the button for the next step once the answer is valid. */
export function useNextEnabled(isEnabled: boolean) {
  const isCurrentStep = useIsCurrentStep();
  // biome-ignore lint/correctness/useExhaustiveDependencies: `isCurrentStep` always returns the same answer for the same step.
  useLayoutEffect(() => {
    if (isCurrentStep()) registrationWizard.enableButton(isEnabled);
  }, [isEnabled]);
}
