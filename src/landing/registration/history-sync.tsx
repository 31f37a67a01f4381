import { useOnShown } from '../common/use-on-shown.ts';
import type { RegistrationConfiguration } from './configuration.ts';
import { selectHistoryAdapter } from './history-adapter.ts';
import { registrationStore } from './registration-store.ts';
import { findStepIndex } from './step-ids.ts';
import { registrationWizard } from './wizard.ts';

/** Keeps the wizard and the browser's history at the same step. */
export function HistorySync({ data }: { data: RegistrationConfiguration }) {
  useOnShown(() => {
    const { currentStepIndex, currentStepId, setStep } = registrationWizard;
    const adapter = selectHistoryAdapter();
    /** Entries from before a reload are still there, but the answers aren't: they would lead past open questions. */
    const reached = new Set<number>();
    let mayPush = true;
    let settling: ReturnType<typeof setTimeout>;

    /** A step may pass itself over while it is being set up. Only one that stays gets an entry, or Back would end there. */
    function settle() {
      clearTimeout(settling);
      settling = setTimeout(() => {
        reached.add(currentStepIndex.value);
        if (mayPush) adapter.push({ stepId: currentStepId() });
        mayPush = true;
      });
    }

    const stopFollowing = currentStepIndex.subscribe(settle);
    const stopListening = adapter.addListener(({ stepId }) => {
      const index = findStepIndex(stepId, data.steps);
      if (!reached.has(index) || index === currentStepIndex.value || registrationStore.isMember) return;
      mayPush = false;
      setStep(index);
    });
    settle();
    return () => {
      clearTimeout(settling);
      stopFollowing();
      stopListening();
    };
  });
  return null;
}
