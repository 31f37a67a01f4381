import { useOnShown } from '../common/use-on-shown.ts';
import type { RegistrationConfiguration } from './configuration.ts';
import { selectHistoryAdapter } from './history-adapter.ts';
import { registrationStore } from './registration-store.ts';
import { findStepIndex } from './step-ids.ts';
import { registrationWizard } from './wizard.ts';

/** Keeps the registration's step and the browser history in sync. */
export function HistorySync({ data }: { data: RegistrationConfiguration }) {
  useOnShown(() => {
    const { currentStepIndex, currentStepId, setStep } = registrationWizard;
    const adapter = selectHistoryAdapter();
    /**
     * The steps shown since the page was loaded. After a reload, older history entries still exist but the answers are
     * lost, so they are ignored.
     */
    const reached = new Set<number>();
    let mayPush = true;
    let settling: ReturnType<typeof setTimeout>;

    /**
     * Adds a history entry for a step that remains visible. A step that skips itself gets none, because Back would lead
     * to it and immediately forward again.
     */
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
