import type { ReactNode } from 'react';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { FailureNotice } from './failure-notice.tsx';
import { ScreenPlaceholder } from './screen-placeholder.tsx';

export type { AnswerState };

interface AwaitAnswerProps {
  answer: AnswerState;
  onRetry: () => void;
  /** Shown once the answer is known: an empty list says that there is none. */
  children?: ReactNode;
}

/** Keeps "not known yet" and "couldn't be loaded" apart from "none", for lists and settings without anything to show. */
export function AwaitAnswer({ answer, onRetry, children }: AwaitAnswerProps) {
  if (answer === 'known') return children;
  return answer === 'loading' ? <ScreenPlaceholder /> : <FailureNotice onRetry={onRetry} />;
}
