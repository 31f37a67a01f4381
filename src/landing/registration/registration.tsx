import { useRef, useState } from 'preact/hooks';
import { setAutoFocusDelay } from '../common/auto-focus-delay.tsx';
import { loadWhenIdle } from '../common/load-when-idle.ts';
import { loadRecaptcha } from '../common/recaptcha.ts';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { loadPhoneVerify } from './blocks/finish-registration-block.tsx';
import type { PictureRecord, RegistrationConfiguration } from './configuration.ts';
import { registrationAnalytics } from './funnel.ts';
import { HistorySync } from './history-sync.tsx';
import './registration.css';
import { registrationStore } from './registration-store.ts';
import { StepSlides, slideDuration } from './step-slides.tsx';
import { registrationWizard } from './wizard.ts';
import { WizardFooter } from './wizard-footer.tsx';

let shownStepId: string | undefined;

/** Reports the current step as shown, and the one before as completed. */
function recordStep() {
  if (shownStepId) registrationAnalytics.log(`${shownStepId}_Completed`);
  shownStepId = registrationWizard.currentStepId();
  registrationAnalytics.log(`${shownStepId}_Shown`);
}

interface RegistrationProps {
  data: RegistrationConfiguration;
  alwaysShowLegalNoticeOnFirstStep?: boolean;
  /** The site key of the bot protection. Empty to leave it out. */
  recaptchaToken: string;
  /** The version of the page, for blocks that only one version shows. */
  branch: string;
}

/** The logo hops at each step. The key creates a new element, which restarts the animation. */
function Logo({ picture }: { picture: PictureRecord }) {
  const stepIndex = useCell(registrationWizard.currentStepIndex);
  return <img key={stepIndex} class="registration-logo" src={picture.filename} alt="" decoding="sync" />;
}

/** The registration, with one question at a time. */
export function Registration({ data, alwaysShowLegalNoticeOnFirstStep, recaptchaToken, branch }: RegistrationProps) {
  useState(() => {
    registrationWizard.init(data);
    registrationStore.init();
  });
  const steps = useRef<HTMLDivElement>(null);

  useOnShown(() => {
    recordStep();
    return registrationWizard.currentStepIndex.subscribe(() => {
      recordStep();
      steps.current!.scrollTop = 0;
    });
  });

  useOnShown(() => {
    const waiting = new AbortController();
    function start() {
      waiting.abort();
      loadRecaptcha(recaptchaToken);
      loadWhenIdle(loadPhoneVerify);
      registrationAnalytics.log('Registration_Start');
      recordStep();
    }
    for (const type of ['pointerenter', 'focus']) {
      steps.current!.addEventListener(type, start, { capture: true, signal: waiting.signal });
    }
    return () => waiting.abort();
  });

  return setAutoFocusDelay(
    slideDuration,
    <div class="registration">
      <HistorySync data={data} />
      <Logo picture={data.logo} />
      <div class="registration-card">
        <div class="registration-steps" ref={steps} aria-live="polite" onInput={registrationWizard.endCheck}>
          <StepSlides steps={data.steps} branch={branch} />
        </div>
        <WizardFooter data={data} alwaysShowLegalNoticeOnFirstStep={alwaysShowLegalNoticeOnFirstStep} />
      </div>
    </div>,
  );
}
