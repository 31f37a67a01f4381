import type { PersistedViewState, ViewState } from '#core/modules/view-config.ts';

/** The state of a window that shows one app. Several windows can be open. */
export class ModalAppViewState implements ViewState {
  constructor(
    readonly appId = '',
    readonly uniqueId = '',
    readonly showTitleBar = false,
  ) {}

  static fromPersistedViewState({ state }: PersistedViewState): ModalAppViewState {
    const { appId, uniqueId, showTitleBar } = (state ?? {}) as Partial<ModalAppViewState>;
    return new ModalAppViewState(appId, uniqueId, showTitleBar);
  }

  persist(): PersistedViewState {
    const { appId, uniqueId, showTitleBar } = this;
    return { pathItems: [], state: { appId, uniqueId, showTitleBar } };
  }
}
