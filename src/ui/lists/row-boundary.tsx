import { Component, type ReactNode } from 'react';
import { reportFailure } from '#core/failures/report-failure.ts';

interface RowBoundaryProps {
  /** Tells in reports which list it was. */
  name: string;
  /** What the row shows. Another item is tried anew. */
  item: unknown;
  children: ReactNode;
}

interface RowBoundaryState {
  readonly item: unknown;
  readonly isBroken: boolean;
}

/** Keeps a row that can't be drawn from taking the others with it. Its place stays empty. */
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
