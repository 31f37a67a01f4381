import { useMemo, useState } from 'preact/hooks';
import { type FooterConfig, registrationWizard } from './wizard.ts';

/**
 * Shapes the footer when a part of a step is first drawn, and again when the reason changes. A step speaks before what
 * it holds, and the last word counts. A step that is on its way out has nothing more to say.
 */
export function useFooter(config: FooterConfig, reason?: unknown) {
  const [ownStep] = useState(registrationWizard.currentStepIndex.value);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the reason calls for another footer.
  useMemo(() => {
    if (registrationWizard.currentStepIndex.value === ownStep) registrationWizard.configFooter(config);
  }, [reason]);
}
