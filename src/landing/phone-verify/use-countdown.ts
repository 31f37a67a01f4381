import { useState } from 'preact/hooks';
import { useOnShown } from '../common/use-on-shown.ts';
import { createCountdown } from './countdown.ts';

/** A countdown that ends with the screen it stands on. */
export function useCountdown(options: Parameters<typeof createCountdown>[0]) {
  const [countdown] = useState(() => createCountdown(options));
  useOnShown(() => countdown.stop);
  return countdown;
}
