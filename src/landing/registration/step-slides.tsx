import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { forgetFocus } from '../common/focus-soon.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { RegistrationStep } from './block-list.tsx';
import type { TopLevelStep } from './configuration.ts';
import { registrationWizard } from './wizard.ts';
import './step-slides.css';

/** Milliseconds that one step needs to make room for the next. */
export const slideDuration = 500;

interface Slide {
  key: number;
  stepIndex: number;
}

interface StepSlidesProps {
  steps: readonly TopLevelStep[];
  branch: string;
}

/** The current step, and for a moment the one before, which slides out while it slides in. */
export function StepSlides({ steps, branch }: StepSlidesProps) {
  const currentStep = useRef<HTMLFormElement>(null);
  const [slides, setSlides] = useState<Slide[]>([{ key: 0, stepIndex: registrationWizard.currentStepIndex.value }]);

  useOnShown(() =>
    registrationWizard.currentStepIndex.subscribe(stepIndex => {
      forgetFocus();
      setSlides(shown => [...shown, { key: shown.at(-1)!.key + 1, stepIndex }]);
    }),
  );

  // Runs after the new step's own effects: its field takes the focus before the old one goes, and a keyboard stays open.
  useLayoutEffect(() => {
    if (slides.length === 1) {
      // The button that was pressed may be gone. Tab then goes on at the new question, not after it.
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
        {...(isLeaving && deaf)}
      >
        <RegistrationStep block={steps[stepIndex]!} branch={branch} />
      </form>
    );
  });
}

/** Enter in a field is the same as the button under it. */
function submitStep(event: Event) {
  event.preventDefault();
  if (registrationWizard.buttonEnabled.value) registrationWizard.nextStep();
}

function ignore(event: Event) {
  event.preventDefault();
  event.stopPropagation();
}

/** What somebody still types or presses in a step that slides out would change an answer behind their back. */
const deaf = { onClickCapture: ignore, onInputCapture: ignore, onKeyDownCapture: ignore, onSubmitCapture: ignore };
