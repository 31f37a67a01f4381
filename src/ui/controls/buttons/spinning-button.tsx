import { type MouseEvent, useEffect, useState } from 'react';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { Spinner } from './spinner.tsx';
import './spinning-button.css';
import { TextButton, type TextButtonProps } from './text-button.tsx';

interface SpinningButtonProps extends TextButtonProps {
  spinning?: boolean;
  /** Shows the spinner after a press, for this many ms. With 0 it stays until the button is unmounted. */
  autoSpinFor?: number;
}

/** A button that shows a spinner in its place while its action runs. It keeps its size and the focus. */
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
