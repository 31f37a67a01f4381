import type { ViewState } from './view-config.ts';

/** Opens a view. `effect` returns the new state, based on the last one. */
export interface ViewOpenRequest<TState extends ViewState = ViewState> {
  readonly viewId: ViewId<TState>;
  effect(lastState: TState): TState;
}

/** Identifies a view in the code and in the URL. */
export class ViewId<TState extends ViewState = ViewState> {
  readonly kind = 'ViewId';

  constructor(
    readonly id: string,
    /** Alternative names that URLs may use. */
    readonly aliasIds: readonly string[] = [],
  ) {}

  with(effect: (lastState: TState) => TState): ViewOpenRequest<TState> {
    return { viewId: this, effect };
  }

  equals(other: ViewId): boolean {
    return this.id === other.id;
  }
}
