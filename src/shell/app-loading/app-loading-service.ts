import { observable } from 'mobx';
import { many } from '#core/container/dependencies.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { AppLoadingProvider } from '#core/modules/app-loading-provider.ts';
import { $ModuleService, type ModuleService } from '#core/modules/module-service.ts';
import { $AppLoadingProvider } from '../service-ids.ts';

/** How long to wait before a step that has failed is tried again. */
const RETRY_DELAYS = [1000, 3000];
/** When the member is offered a way out, although everything may still turn out well. */
const PATIENCE = 20_000;

/** Gets everything ready that the client needs before the member sees it. */
export class AppLoadingService {
  static readonly inject = [many($AppLoadingProvider), $ModuleService] as const;

  readonly dispose = Disposable.fn();

  /** Stays true when the steps run again for a renewed session. */
  @observable accessor isReady = false;
  /** A step has failed for good, or takes far too long. */
  @observable accessor isStuck = false;

  constructor(
    private readonly steps: readonly AppLoadingProvider[],
    private readonly modules: ModuleService,
  ) {}

  async init(): Promise<void> {
    const patience = this.dispose.track(disposableTimeout(PATIENCE, () => this.setStuck(true)));
    try {
      await Promise.all([this.waitForLoginModules(), ...this.steps.map(step => this.run(step))]);
    } catch (error) {
      this.setStuck(true);
      throw error;
    } finally {
      patience.dispose();
      this.dispose.untrack(patience);
    }
    if (this.dispose.disposed) return;
    runNamedAction('Set app loading ready', () => {
      this.isReady = true;
      this.isStuck = false;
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

  /** Screens may ask for the services of any of these. One whose file stays missing costs its feature, not the login. */
  private async waitForLoginModules(): Promise<void> {
    const loads: Promise<void>[] = [];
    for (const module of this.modules.knownModules) {
      if (module.activationMode === 'onLogin') loads.push(this.modules.loadModule(module));
    }
    await Promise.allSettled(loads);
  }

  private setStuck(isStuck: boolean): void {
    runNamedAction('Set app loading stuck', () => {
      this.isStuck = isStuck;
    });
  }
}
