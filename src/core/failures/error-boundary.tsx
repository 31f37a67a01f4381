import { Component, type ReactNode } from 'react';
import { waitUntilOnline } from '../native/wait-until-online.ts';
import { CodeUnavailableError } from './code-unavailable-error.ts';
import { reportFailure } from './report-failure.ts';

interface ErrorBoundaryProps {
  /** Identifies the content in error reports. */
  readonly name: string;
  /** Shown instead of content that has failed. By default, nothing is shown. */
  readonly fallback?: (retry: () => void) => ReactNode;
  readonly children: ReactNode;
}

interface ErrorBoundaryState {
  readonly failure?: { readonly error: unknown };
}

/** Catches errors of the components inside it. Without it, an error would remove the whole page. */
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
      // A missing file usually means that a newer version has been released, so the page is reloaded. Waits for a
      // connection, because the page would be lost without one.
      waitUntilOnline('/').then(() => location.reload());
    } else this.setState({ failure: undefined });
  };
}
