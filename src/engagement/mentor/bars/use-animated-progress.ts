/*
 * Turns a changing count into a series of timed states. An effect plans the steps from the
 * progress shown last and sets one timer for each step.
 */
import { useEffect, useRef, useState } from 'react';
import { disposeAll } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { type Progress, progressSteps, type ShownProgress } from './progress-steps.ts';

/** Animates each new value step by step. A value that arrives during an animation continues from what is shown then. */
export function useAnimatedProgress({ value, maxValue, prevMaxValue }: Progress, onEnd?: () => void): ShownProgress {
  const [shown, setShown] = useState<ShownProgress>({ value, maxValue, prevMaxValue, difference: 0 });
  // Holds the shown progress for the effect. If the effect depended on `shown` instead, each step
  // would cancel the timers after it.
  const latest = useRef(shown);
  const end = useStableCallback(() => onEnd?.());

  useEffect(() => {
    const steps = progressSteps(latest.current, { value, maxValue, prevMaxValue });
    const timers = steps.map((step, index) =>
      disposableTimeout(step.after, () => {
        latest.current = step.shown;
        setShown(step.shown);
        if (index === steps.length - 1) end();
      }),
    );
    // A newer value cancels the remaining steps, including the one that calls `end`, so an
    // interrupted animation does not report its end.
    return () => disposeAll(timers);
  }, [value, maxValue, prevMaxValue, end]);

  return shown;
}
