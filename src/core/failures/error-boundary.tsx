import { Component, type ReactNode } from 'react';
import { waitUntilOnline } from '../native/wait-until-online.ts';
import { CodeUnavailableError } from './code-unavailable-error.ts';
import { reportFailure } from './report-failure.ts';

interface ErrorBoundaryProps {
  /** The name of the content in error reports. */
  readonly name: string;
  /** Shown in place of content that has failed. By default nothing is. */
  readonly fallback?: (retry: () => void) => ReactNode;
  readonly children: ReactNode;
}

interface ErrorBoundaryState {
  readonly failure?: { readonly error: unknown };
}

/** Keeps a component that throws from taking away what is around it. Without any boundary the whole page goes. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  static getDerivedStateFromError(error: unknown): ErrorBoundaryState {
    return { failure: { error } };
  }

  override state: ErrorBoundaryState = {};

  override componentDidCatch(error: unknown): void {
    reportFailure(`"${this.props.name}" could not be drawn`, error);
  }

  override render(): ReactNode {
    if (!this.state.failure) return this.props.children;
    return this.props.fallback?.(this.retry) ?? null;
  }

  private readonly retry = (): void => {
    if (this.state.failure?.error instanceof CodeUnavailableError) {
      // A newer release has taken the place of the files that this page knows. Without a line it would only be lost.
      waitUntilOnline('/').then(() => location.reload());
    } else this.setState({ failure: undefined });
  };
}
