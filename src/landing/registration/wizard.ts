import { Cell } from '../common/cell.ts';
import type { RegistrationConfiguration } from './configuration.ts';
import { registrationStore } from './registration-store.ts';
import { holds } from './show-if.ts';
import { stepIdOf } from './step-ids.ts';

type FooterMode =
  | 'InteractionInsideComponent'
  | 'NextButton'
  | 'NextButtonWithoutProgressBar'
  | 'WithDeclineButton'
  | 'Skippable'
  | 'Final';

export interface FooterConfig {
  mode: FooterMode;
  buttonInitiallyEnabled?: boolean;
  buttonLabel?: string;
  /** Runs instead of the advance, which it calls when the newcomer may move on. */
  nextHandler?: (advance: () => void) => Promise<void> | void;
  /** Hears of the step that is being left. */
  beforeNext?: (stepId: string) => void;
  acceptHandler?: () => void;
  declineHandler?: () => void;
}

function createWizard() {
  const currentStepIndex = new Cell(0);
  const mode = new Cell<FooterMode>('InteractionInsideComponent');
  const buttonEnabled = new Cell(true);
  const nextButtonLabel = new Cell<string | undefined>(undefined);
  /** True while a step finds out whether the newcomer may move on. */
  const isAsking = new Cell(false);

  let steps: RegistrationConfiguration['steps'] = [];
  let footer: FooterConfig = { mode: mode.value };

  const currentStepId = () => stepIdOf(steps[currentStepIndex.value]);

  function configFooter(config: FooterConfig) {
    footer = config;
    mode.value = config.mode;
    buttonEnabled.value = config.buttonInitiallyEnabled ?? false;
    nextButtonLabel.value = config.buttonLabel;
    isAsking.value = false;
  }

  function setStep(index: number) {
    currentStepIndex.value = index;
  }

  function next() {
    footer.beforeNext?.(currentStepId());
    const data = registrationStore.data.value;
    const ahead = steps.findIndex(
      (step, index) => index > currentStepIndex.value && (step.component !== 'ShowIf' || holds(step, data)),
    );
    if (ahead >= 0) setStep(ahead);
  }

  /** Once the step has another footer, or another step is there, an answer comes too late. */
  async function nextStep() {
    const asked = footer;
    if (!asked.nextHandler) return next();
    if (isAsking.value) return;
    isAsking.value = true;
    try {
      await asked.nextHandler(() => footer === asked && next());
    } finally {
      if (footer === asked) isAsking.value = false;
    }
  }

  function showLastStep() {
    setStep(steps.length - 1);
  }

  /** What a late answer ends isn't the question that somebody has gone back to. */
  function endWizard() {
    if (currentStepIndex.value === steps.length - 1) mode.value = 'Final';
  }

  return {
    currentStepIndex,
    mode,
    buttonEnabled,
    nextButtonLabel,
    isAsking,
    currentStepId,
    configFooter,
    setStep,
    next,
    nextStep,
    endWizard,
    showLastStep,
    init(configuration: RegistrationConfiguration) {
      steps = configuration.steps;
      setStep(0);
    },
    accept: () => footer.acceptHandler?.(),
    decline: () => footer.declineHandler?.(),
    /** Ends at the last step, which shows why. */
    abort() {
      showLastStep();
      endWizard();
    },
    enableButton(flag: boolean) {
      buttonEnabled.value = flag;
    },
  };
}

/** Knows the step on the screen, the way to the next one, and the footer under it. */
export const registrationWizard = createWizard();
