import { useOnceShown } from '#core/container/use-once-shown.ts';

/**
 * Renders nothing in place of content that can't be shown, but calls `onShown` like that content, so that anything
 * waiting for it continues.
 */
export function MissingContent({ onShown }: { onShown: () => void }) {
  useOnceShown(onShown);
  return null;
}
