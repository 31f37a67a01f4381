import { useLayoutEffect } from 'preact/hooks';
import { registrationWizard } from './wizard.ts';

/** Lets the newcomer move on as soon as the step has a good answer. */
export function useNextEnabled(isEnabled: boolean) {
  useLayoutEffect(() => registrationWizard.enableButton(isEnabled), [isEnabled]);
}
