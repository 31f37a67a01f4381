import { registrationAnalytics } from './funnel.ts';
import { registrationWizard } from './wizard.ts';

let shownStepId: string | undefined;

/** Records the step on the screen, and that the one before it is done. */
export function recordStep() {
  if (shownStepId) registrationAnalytics.log(`${shownStepId}_Completed`);
  shownStepId = registrationWizard.currentStepId();
  registrationAnalytics.log(`${shownStepId}_Shown`);
}
