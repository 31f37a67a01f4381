import { useMemo } from 'preact/hooks';
import { useIsCurrentStep } from './use-is-current-step.ts';
import { type FooterConfig, registrationWizard } from './wizard.ts';

/**
 * Configures the footer when the component is first rendered, and again when the reason changes. Components inside a
 * step override the step's own footer, because they render later.
 */
export function useFooter(config: FooterConfig, reason?: unknown) {
  const isCurrentStep = useIsCurrentStep();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the reason may change the footer.
  useMemo(() => {
    if (isCurrentStep()) registrationWizard.configFooter(config);
  }, [reason]);
}
