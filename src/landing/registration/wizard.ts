import { Cell } from '../common/cell.ts';
import type { RegistrationConfiguration } from './configuration.ts';
import { registrationStore } from './registration-store.ts';
import { isConditionMet } from './show-if.ts';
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
  /** Called instead of moving on. Has to call `advance` when the newcomer may continue. */
  nextHandler?: (advance: () => void) => Promise<void> | void;
  /** Called with the id of the step that is left. */
  beforeNext?: (stepId: string) => void;
  acceptHandler?: () => void;
  declineHandler?: () => void;
}

function createWizard() {
  const currentStepIndex = new Cell(0);
  const mode = new Cell<FooterMode>('InteractionInsideComponent');
  const buttonEnabled = new Cell(true);
  const nextButtonLabel = new Cell<string | undefined>(undefined);
  /** True while a step checks whether the newcomer may continue. */
  const isChecking = new Cell(false);

  let steps: RegistrationConfiguration['steps'] = [];
  let footer: FooterConfig = { mode: mode.value };
  let latestCheck: symbol | undefined;

  const currentStepId = () => stepIdOf(steps[currentStepIndex.value]);

  function configFooter(config: FooterConfig) {
    footer = config;
    mode.value = config.mode;
    buttonEnabled.value = config.buttonInitiallyEnabled ?? false;
    nextButtonLabel.value = config.buttonLabel;
    endCheck();
  }

  /** Discards a running check. Called when the answer changes, so that the new one can be checked at once. */
  function endCheck() {
    latestCheck = undefined;
    isChecking.value = false;
  }

  function setStep(index: number) {
    currentStepIndex.value = index;
  }

  function next() {
    footer.beforeNext?.(currentStepId());
    const data = registrationStore.data.value;
    const ahead = steps.findIndex(
      (step, index) => index > currentStepIndex.value && (step.component !== 'ShowIf' || isConditionMet(step, data)),
    );
    if (ahead >= 0) setStep(ahead);
  }

  /**
   * Moves on, or runs the step's own handler. Its result is ignored if the footer has been configured anew meanwhile.
   */
  async function nextStep() {
    const pressedFooter = footer;
    if (!pressedFooter.nextHandler) return next();
    if (isChecking.value) return;
    const check = Symbol();
    latestCheck = check;
    isChecking.value = true;
    try {
      await pressedFooter.nextHandler(() => footer === pressedFooter && next());
    } finally {
      if (latestCheck === check) endCheck();
    }
  }

  function showLastStep() {
    setStep(steps.length - 1);
  }

  /** Does nothing if the newcomer has gone back to an earlier step meanwhile. */
  function endWizard() {
    if (currentStepIndex.value === steps.length - 1) mode.value = 'Final';
  }

  return {
    currentStepIndex,
    mode,
    buttonEnabled,
    nextButtonLabel,
    isChecking,
    currentStepId,
    configFooter,
    endCheck,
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
    /** Shows the last step, which explains why the registration has ended. */
    abort() {
      showLastStep();
      endWizard();
    },
    enableButton(flag: boolean) {
      buttonEnabled.value = flag;
    },
  };
}

/** Keeps the current step of the registration, and the state of the footer. */
export const registrationWizard = createWizard();
