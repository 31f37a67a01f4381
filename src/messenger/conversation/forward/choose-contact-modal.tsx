import { useEffect } from 'react';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import type { Message } from '../../cache/records.ts';

/** Asks to whom a message shall be forwarded. */
export function ChooseContactModal(_props: { message: Message }) {
  const close = useCloseThisOverlay();
  useEffect(() => close(), [close]);
  return null;
}
