import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';

interface ViewErrorBoundaryProps {
  /** Identifies the view in error reports. */
  name: string;
  /** Identifies the content. After an error, the next content is rendered again. */
  content: unknown;
  onClose?: () => void;
  children: ReactNode;
}

/** Catches errors of a view or layer, so that the rest of the client keeps working. */
export function ViewErrorBoundary({ name, content, onClose, children }: ViewErrorBoundaryProps) {
  const [contentCount, setContentCount] = useState(0);
  return (
    <ErrorBoundary
      key={contentCount}
      name={name}
      fallback={retry => (
        <FailedView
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

interface FailedViewProps extends Pick<ViewErrorBoundaryProps, 'content' | 'onClose'> {
  onRetry: () => void;
  onNewContent: () => void;
}

function FailedView({ content, onRetry, onClose, onNewContent }: FailedViewProps) {
  const failed = useRef(content);
  useEffect(() => {
    if (content !== failed.current) onNewContent();
  });
  return <FailureNotice onRetry={onRetry} onClose={onClose} />;
}
