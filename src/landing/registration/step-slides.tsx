import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { forgetFocus } from '../common/focus-soon.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { RegistrationStep } from './block-list.tsx';
import type { TopLevelStep } from './configuration.ts';
import { registrationWizard } from './wizard.ts';
import './step-slides.css';

/** The duration of the transition between two steps, in ms. */
export const slideDuration = 500;

interface Slide {
  key: number;
  stepIndex: number;
}

interface StepSlidesProps {
  steps: readonly TopLevelStep[];
  branch: string;
}

/** Shows the current step. During the transition, the previous step slides out beside it. */
export function StepSlides({ steps, branch }: StepSlidesProps) {
  const currentStep = useRef<HTMLFormElement>(null);
  const [slides, setSlides] = useState<Slide[]>([{ key: 0, stepIndex: registrationWizard.currentStepIndex.value }]);

  useOnShown(() =>
    registrationWizard.currentStepIndex.subscribe(stepIndex => {
      forgetFocus();
      setSlides(shown => [...shown, { key: shown.at(-1)!.key + 1, stepIndex }]);
    }),
  );

  // Runs after the new step's effects. Its field takes the focus before the old field is removed, so that an on-screen
  // keyboard stays open.
  useLayoutEffect(() => {
    if (slides.length === 1) {
      // If the pressed button was removed, the focus is lost. Focusing the new step lets Tab continue there.
      const isFocusLost = slides[0]!.key > 0 && document.activeElement === document.body;
      if (isFocusLost) currentStep.current!.focus({ preventScroll: true });
      return;
    }
    const timer = setTimeout(() => setSlides(shown => shown.slice(-1)), slideDuration);
    return () => clearTimeout(timer);
  }, [slides]);

  const [current, before] = [slides.at(-1)!, slides.at(-2)];
  const slideDirection = before && current.stepIndex < before.stepIndex ? 'backward' : 'forward';
  return slides.map(({ key, stepIndex }) => {
    const isLeaving = key !== current.key;
    const motion = isLeaving ? 'leaving' : key > 0 ? 'entering' : '';
    return (
      <form
        key={key}
        ref={isLeaving ? undefined : currentStep}
        class={`step ${motion} ${slideDirection}`}
        tabIndex={-1}
        onSubmit={submitStep}
        {...(isLeaving && muted)}
      >
        <RegistrationStep block={steps[stepIndex]!} branch={branch} />
      </form>
    );
  });
}

/** Enter in a field does the same as the button in the footer. */
function submitStep(event: Event) {
  event.preventDefault();
  if (registrationWizard.buttonEnabled.value) registrationWizard.nextStep();
}

function ignore(event: Event) {
  event.preventDefault();
  event.stopPropagation();
}

/** Blocks all input in the step that slides out. Otherwise it would change an answer that is no longer visible. */
const muted = { onClickCapture: ignore, onInputCapture: ignore, onKeyDownCapture: ignore, onSubmitCapture: ignore };
