import { observable } from 'mobx';
import { many } from '#core/container/dependencies.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import { $AppLoadingProvider } from '../service-ids.ts';

/** How long to wait before a step that has failed is tried again. */
const RETRY_DELAYS = [1000, 3000];

/** Gets everything ready that the client needs before the member sees it. */
export class AppLoadingService {
  static readonly inject = [many($AppLoadingProvider), $ModuleService] as const;

  readonly dispose = Disposable.fn();

  /** Stays true when the steps run again for a renewed session. */
  @observable accessor isReady = false;
  /** A step has failed for good. */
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

  /** Screens may use the services of all these modules. One that can't be loaded costs its feature, not the login. */
  private async waitForLoginModules(): Promise<void> {
    const loads: Promise<void>[] = [];
    for (const module of this.modules.knownModules) {
      if (module.activationMode === 'onLogin') loads.push(this.modules.loadModule(module));
    }
    await Promise.allSettled(loads);
  }
}
