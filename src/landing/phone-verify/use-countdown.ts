import { useState } from 'preact/hooks';
import { useOnShown } from '../common/use-on-shown.ts';
import { createCountdown } from './countdown.ts';

/** Starts a countdown that stops when the component is unmounted. */
export function useCountdown(options: Parameters<typeof createCountdown>[0]) {
  const [countdown] = useState(() => createCountdown(options));
  useOnShown(() => countdown.stop);
  return countdown;
}
