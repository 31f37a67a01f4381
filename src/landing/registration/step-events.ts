import { registrationAnalytics } from './funnel.ts';
import { registrationWizard } from './wizard.ts';

let shownStepId: string | undefined;

/** Reports the current step as shown, and the one before as completed. */
export function recordStep() {
  if (shownStepId) registrationAnalytics.log(`${shownStepId}_Completed`);
  shownStepId = registrationWizard.currentStepId();
  registrationAnalytics.log(`${shownStepId}_Shown`);
}
