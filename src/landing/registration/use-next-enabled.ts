import { useLayoutEffect } from 'preact/hooks';
import { useIsCurrentStep } from './use-is-current-step.ts';
import { registrationWizard } from './wizard.ts';

/** Lets the newcomer move on as soon as the step has a good answer. */
export function useNextEnabled(isEnabled: boolean) {
  const isCurrentStep = useIsCurrentStep();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the question stays the same.
  useLayoutEffect(() => {
    if (isCurrentStep()) registrationWizard.enableButton(isEnabled);
  }, [isEnabled]);
}
