import type { ReactNode } from 'react';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { FailureNotice } from './failure-notice.tsx';
import { ScreenPlaceholder } from './screen-placeholder.tsx';

interface AwaitAnswerProps {
  answer: AnswerState;
  onRetry: () => void;
  /** Replaces the usual loading sign. */
  loading?: ReactNode;
  /** Shown once the answer is known. An empty list should then say that it is empty. */
  children?: ReactNode;
}

/**
 * Shows a loading sign until the answer is known, and a retry button if it couldn't be loaded. For lists and settings
 * that have no data yet.
 */
export function AwaitAnswer({ answer, onRetry, loading = <ScreenPlaceholder />, children }: AwaitAnswerProps) {
  if (answer === 'known') return children;
  return answer === 'loading' ? loading : <FailureNotice onRetry={onRetry} />;
}
