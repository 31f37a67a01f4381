import { useMemo } from 'preact/hooks';
import { useIsCurrentStep } from './use-is-current-step.ts';
import { type FooterConfig, registrationWizard } from './wizard.ts';

/**
 * Shapes the footer when a part of a step is first drawn, and again when the reason changes. A step speaks before what
 * it holds, and the last word counts.
 */
export function useFooter(config: FooterConfig, reason?: unknown) {
  const isCurrentStep = useIsCurrentStep();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the reason calls for another footer.
  useMemo(() => {
    if (isCurrentStep()) registrationWizard.configFooter(config);
  }, [reason]);
}
