import { Component, type ReactNode } from 'react';
import { reportFailure } from '#core/failures/report-failure.ts';

interface RowBoundaryProps {
  /** Identifies the list in error reports. */
  name: string;
  /** The row's data. After an error, the row is rendered again when the item changes. */
  item: unknown;
  children: ReactNode;
}

interface RowBoundaryState {
  readonly item: unknown;
  readonly isBroken: boolean;
}

/** An error boundary for a single row. A row that fails is left empty, and the others stay visible. */
export class RowBoundary extends Component<RowBoundaryProps, RowBoundaryState> {
  override state: RowBoundaryState = { item: this.props.item, isBroken: false };

  static getDerivedStateFromError(): Partial<RowBoundaryState> {
    return { isBroken: true };
  }

  static getDerivedStateFromProps({ item }: RowBoundaryProps, state: RowBoundaryState): RowBoundaryState | null {
    return item === state.item ? null : { item, isBroken: false };
  }

  override componentDidCatch(error: unknown): void {
    reportFailure(`A row of "${this.props.name}" could not be drawn`, error);
  }

  override render(): ReactNode {
    return this.state.isBroken ? null : this.props.children;
  }
}
