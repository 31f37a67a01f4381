import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';

interface PlaceBoundaryProps {
  /** For the report. */
  name: string;
  /** What is shown in the place, to tell it from what comes next. */
  content: unknown;
  onClose?: () => void;
  children: ReactNode;
}

/** Keeps a view or a layer that fails from taking the client with it. What is opened there next is tried anew. */
export function PlaceBoundary({ name, content, onClose, children }: PlaceBoundaryProps) {
  const [contentCount, setContentCount] = useState(0);
  return (
    <ErrorBoundary
      key={contentCount}
      name={name}
      fallback={retry => (
        <FailedPlace
          content={content}
          onRetry={retry}
          onClose={onClose}
          onNewContent={() => setContentCount(contentCount + 1)}
        />
      )}
    >
      {children}
    </ErrorBoundary>
  );
}

interface FailedPlaceProps extends Pick<PlaceBoundaryProps, 'content' | 'onClose'> {
  onRetry: () => void;
  onNewContent: () => void;
}

function FailedPlace({ content, onRetry, onClose, onNewContent }: FailedPlaceProps) {
  const failed = useRef(content);
  useEffect(() => {
    if (content !== failed.current) onNewContent();
  });
  return <FailureNotice onRetry={onRetry} onClose={onClose} />;
}
