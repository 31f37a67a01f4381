import { Component, type ReactNode } from 'react';
import { attempt } from '#core/foundation/attempt.ts';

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

/** A thousand rows can break for one reason. */
const reported = new Set<string>();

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
    const report = `A row of "${this.props.name}" can't be drawn. ${error}`;
    if (reported.has(report)) return;
    reported.add(report);
    attempt(() => {
      throw new Error(report, { cause: error });
    });
  }

  override render(): ReactNode {
    return this.state.isBroken ? null : this.props.children;
  }
}
