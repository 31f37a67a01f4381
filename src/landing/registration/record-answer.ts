import { registrationAnalytics } from './funnel.ts';
import { registrationStore } from './registration-store.ts';

/** Returns a handler that reports the answer when the step is left. */
export const recordAnswer = (field: 'age' | 'gender' | 'interest') => (stepId: string) =>
  registrationAnalytics.log(`${stepId}_%${field}%`, { params: { [field]: registrationStore.data.value[field] } });
