import { useOnceShown } from '#core/container/use-once-shown.ts';

/** Stands for something that can't be shown, and lets whatever waits behind it go on. */
export function LeftOut({ onShown }: { onShown: () => void }) {
  useOnceShown(onShown);
  return null;
}
