import { AssertionError } from '#core/foundation/assertion-error.ts';
import type { ViewConfig, ViewRegistry, ViewState } from '#core/modules/view-config.ts';
import type { ViewId } from '#core/modules/view-id.ts';

/** Stores the views that features have registered, and the last state of each view. */
export class RegisteredViews implements ViewRegistry {
  /** By name and by alias. */
  private readonly configs = new Map<string, ViewConfig>();
  private readonly lastStates = new Map<string, ViewState>();

  registerView<TState extends ViewState>(config: ViewConfig<TState>): void {
    for (const id of [config.viewId.id, ...config.viewId.aliasIds]) this.configs.set(id, config as ViewConfig);
  }

  get all(): readonly ViewConfig[] {
    return [...new Set(this.configs.values())];
  }

  find = (idOrAlias: string): ViewConfig | undefined => this.configs.get(idOrAlias);

  get(viewId: ViewId): ViewConfig {
    const config = this.find(viewId.id);
    if (!config) throw new AssertionError(`There is no view registered with id "${viewId.id}"!`);
    return config;
  }

  rememberState({ viewId }: ViewConfig, state: ViewState): void {
    this.lastStates.set(viewId.id, state);
  }

  /** Returns the state in which the view was closed, or its default state. */
  getLastOrDefaultState(config: ViewConfig): ViewState {
    return this.lastStates.get(config.viewId.id) ?? config.loadState({ pathItems: [] });
  }
}
