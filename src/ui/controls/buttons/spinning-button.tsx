import { type MouseEvent, useEffect, useState } from 'react';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { Spinner } from './spinner.tsx';
import './spinning-button.css';
import { TextButton, type TextButtonProps } from './text-button.tsx';

interface SpinningButtonProps extends TextButtonProps {
  spinning?: boolean;
  /** Spins by itself after a press, for so many ms; 0 is until it goes away. */
  autoSpinFor?: number;
}

/** A spinner takes the button's place while its action runs. The button keeps its room and the focus. */
export function SpinningButton({ spinning = false, autoSpinFor, onClick, ...button }: SpinningButtonProps) {
  const [isAutoSpinning, setAutoSpinning] = useState(false);
  useEffect(() => {
    if (!isAutoSpinning || !autoSpinFor) return;
    return disposableTimeout(autoSpinFor, () => setAutoSpinning(false)).dispose;
  }, [isAutoSpinning, autoSpinFor]);

  const press = (event: MouseEvent<HTMLButtonElement>) => {
    if (autoSpinFor !== undefined) setAutoSpinning(true);
    onClick?.(event);
  };

  if (!spinning && !isAutoSpinning) return <TextButton {...button} onClick={press} />;
  return (
    <TextButton {...button} type="button" className="spinning" aria-busy aria-disabled>
      <span className="spinner">
        <Spinner size="50%" />
      </span>
    </TextButton>
  );
}
