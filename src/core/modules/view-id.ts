import type { ViewState } from './view-config.ts';

/** Asks for a view in a state worked out from the one it had last. */
export interface ViewOpenRequest<TState extends ViewState = ViewState> {
  readonly viewId: ViewId<TState>;
  effect(lastState: TState): TState;
}

/** Names a view, in the code as in the address. */
export class ViewId<TState extends ViewState = ViewState> {
  readonly kind = 'ViewId';

  constructor(
    readonly id: string,
    /** Further names that addresses may use for the view. */
    readonly aliasIds: readonly string[] = [],
  ) {}

  with(effect: (lastState: TState) => TState): ViewOpenRequest<TState> {
    return { viewId: this, effect };
  }

  equals(other: ViewId): boolean {
    return this.id === other.id;
  }
}
