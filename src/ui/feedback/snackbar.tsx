import { type AnimationEvent, cloneElement, type ReactElement, useEffect, useState } from 'react';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Text } from '#ui/text/text.tsx';
import { useContentClass } from '#ui/theme/theme-scope.tsx';
import './snackbar.css';
import type { QueuedSnackbar } from './snackbar-queue.ts';

interface SnackbarProps {
  snackbar: QueuedSnackbar;
  /** Called when the snackbar's time is over and it should start to leave. */
  onExpired: () => void;
  /** Called when the exit animation has ended. */
  onFinished: () => void;
}

export function Snackbar({ snackbar, onExpired, onFinished }: SnackbarProps) {
  const { text, subtext, adornment, button, isLeaving, lifeTime } = snackbar;
  const contentClass = useContentClass('snackbarBackground');
  useLifetimeTimer(lifeTime, onExpired);

  const finish = (event: AnimationEvent) => {
    if (isLeaving && event.target === event.currentTarget) onFinished();
  };
  const pressButton = () => {
    onFinished();
    button?.onPress?.();
  };
  return (
    <div role="alert" className={`Mur-Snackbar ${contentClass}${isLeaving ? ' leaving' : ''}`} onAnimationEnd={finish}>
      {typeof adornment === 'string' ? <img src={adornment} alt="" /> : adornment}
      <div className="texts">
        <Text bold>{text}</Text>
        {typeof subtext === 'string' ? <Text state="secondary">{subtext}</Text> : subtext}
      </div>
      {button && <SnackbarButton label={button.text} onPress={pressButton} />}
    </div>
  );
}

function SnackbarButton({ label, onPress }: { label: string | ReactElement; onPress: () => void }) {
  if (typeof label === 'string') return <TextButton kind="outline" text={label} onClick={onPress} />;
  return cloneElement(label as ReactElement<IconProps>, { onPress, size: 'large' });
}

/**
 * Calls `onEnd` when the lifetime is over. It counts from the first appearance, so a longer lifetime extends the whole
 * stay.
 */
function useLifetimeTimer(lifeTime: number | undefined, onEnd: () => void): void {
  const [firstShown] = useState(Date.now);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a changed lifetime restarts the timer
  useEffect(() => {
    if (lifeTime === undefined) return;
    return disposableTimeout(Math.max(0, firstShown + lifeTime - Date.now()), onEnd).dispose;
  }, [lifeTime]);
}
