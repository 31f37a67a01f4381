import { observable } from 'mobx';
import { many } from '#core/container/dependencies.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import { $AppLoadingProvider } from '../service-ids.ts';

/** Delays before a failed step is repeated, in ms. */
const RETRY_DELAYS = [1000, 3000];

/** Runs all steps that must be finished before the member sees the client. */
export class AppLoadingService {
  static readonly inject = [many($AppLoadingProvider), $ModuleService] as const;

  readonly dispose = Disposable.fn();

  /** Stays true while the steps run again for a renewed session. */
  @observable accessor isReady = false;
  /** True if a step has failed in all attempts. */
  @observable accessor hasFailed = false;

  constructor(
    private readonly steps: readonly AppLoadingProvider[],
    private readonly modules: ModuleService,
  ) {}

  async init(): Promise<void> {
    try {
      await Promise.all([this.waitForLoginModules(), ...this.steps.map(step => this.run(step))]);
    } catch (error) {
      runNamedAction('Set app loading failed', () => {
        this.hasFailed = true;
      });
      throw error;
    }
    if (this.dispose.disposed) return;
    runNamedAction('Set app loading ready', () => {
      this.isReady = true;
    });
  }

  private async run(step: AppLoadingProvider): Promise<void> {
    for (const delay of [...RETRY_DELAYS, undefined]) {
      try {
        return await step.load(await this.modules.loadServiceAndModule(step.serviceId));
      } catch (error) {
        if (this.dispose.disposed) return;
        if (delay === undefined) throw error;
        await new Promise(resolve => setTimeout(resolve, delay));
      }
    }
  }

  /**
   * Loads all modules that screens may use right after the login. A module that can't be loaded only disables its
   * feature, not the login.
   */
  private async waitForLoginModules(): Promise<void> {
    const loads: Promise<void>[] = [];
    for (const module of this.modules.knownModules) {
      if (module.activationMode === 'onLogin') loads.push(this.modules.loadModule(module));
    }
    await Promise.allSettled(loads);
  }
}
