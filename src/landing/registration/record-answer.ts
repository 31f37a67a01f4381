import { registrationAnalytics } from './funnel.ts';
import { registrationStore } from './registration-store.ts';

/** Gives the way to record what was answered, for the moment when the step is left. */
export const recordAnswer = (field: 'age' | 'gender' | 'interest') => (stepId: string) =>
  registrationAnalytics.log(`${stepId}_%${field}%`, { params: { [field]: registrationStore.data.value[field] } });
