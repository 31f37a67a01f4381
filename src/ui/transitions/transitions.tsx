import { type ComponentPropsWithoutRef, type RefObject, useEffect, useRef } from 'react';

/** Durations in ms. */
export const animationTiming = { snappy: 250 };

/** Calls `onFinished` after every transition of the element. Later changes of the callback are ignored. */
function useTransitionEnd(onFinished: (() => void) | undefined): RefObject<HTMLDivElement | null> {
  const element = useRef<HTMLDivElement>(null);
  const first = useRef(onFinished).current;
  useEffect(() => {
    const wrapper = element.current;
    if (!wrapper || !first) return;
    wrapper.addEventListener('transitionend', first);
    return () => wrapper.removeEventListener('transitionend', first);
  }, [first]);
  return element;
}

interface TransitionProps extends ComponentPropsWithoutRef<'div'> {
  duration?: number;
  delay?: number;
  onFinished?: () => void;
}

type Target = Readonly<Record<`--${string}`, string | number>>;

/**
 * The shared part of the five wrappers, which only differ in their class and in the variable that the style sheet
 * animates.
 */
function useTransitionWrapper(ownClass: string, target: Target, props: TransitionProps) {
  const { duration = animationTiming.snappy, delay = 0, onFinished, className, style, ...divProps } = props;
  const ref = useTransitionEnd(onFinished);
  const variables = { ...target, '--time': `${duration}ms`, '--delay': `${delay}ms` };
  return (
    <div
      ref={ref}
      className={className ? `${ownClass} ${className}` : ownClass}
      style={{ ...variables, ...style }}
      {...divProps}
    />
  );
}

interface RotateProps extends Omit<TransitionProps, 'duration'> {
  rotated: boolean;
  /** Angles in degrees. */
  from?: number;
  to: number;
}

export function Rotate({ rotated, from = 0, to, ...props }: RotateProps) {
  return useTransitionWrapper('Mur-Rotate', { '--rotation': `${rotated ? to : from}deg` }, props);
}

interface FadeProps extends TransitionProps {
  visible: boolean;
  from?: number;
  to?: number;
}

export function Fade({ visible, from = 0, to = 1, ...props }: FadeProps) {
  return useTransitionWrapper('Mur-Fade', { '--opacity': visible ? to : from }, props);
}

interface ScaleProps extends TransitionProps {
  scaled: boolean;
  from?: number;
  to?: number;
}

export function Scale({ scaled, from = 0, to = 1, ...props }: ScaleProps) {
  return useTransitionWrapper('Mur-Scale', { '--scale': scaled ? to : from }, props);
}

interface TranslateProps extends TransitionProps {
  translated: boolean;
  /** Numbers are px. Strings can be any CSS length. */
  from?: number | string;
  to: number | string;
}

const toLength = (offset: number | string) => (typeof offset === 'number' ? `${offset}px` : offset);

export function TranslateX({ translated, from = 0, to, ...props }: TranslateProps) {
  return useTransitionWrapper('Mur-TranslateX', { '--translation': toLength(translated ? to : from) }, props);
}

export function TranslateY({ translated, from = 0, to, ...props }: TranslateProps) {
  return useTransitionWrapper('Mur-TranslateY', { '--translation': toLength(translated ? to : from) }, props);
}
