import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { getFeatureFlags } from '#connection/operations/session.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FeatureFlag } from '#core/feature-flags/feature-flag.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { FlagLookupByServerNumber } from '#core/feature-flags/flags.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $FeatureService } from '#core/service-ids.ts';

/** Longest time that the client waits for its flags before it is shown without them, in ms. */
const LONGEST_WAIT_MS = 1000;

/** Loads the member's feature flags after the login and removes them after the logout. */
export class FeatureFlagsService {
  static readonly inject = [$AuthenticatedClientService, $FeatureService] as const;

  readonly dispose = Disposable.fn();
  readonly deferredReady = new Deferred();

  private readonly loadedFlags: FeatureFlag[] = [];

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly features: FeatureService,
  ) {
    this.dispose.track(disposableTimeout(LONGEST_WAIT_MS, () => this.resolveReady('resolve deferredReady')));
    this.dispose.track(() => {
      for (const flag of this.loadedFlags) features.resetFeatureFlag(flag);
    });
    this.loadFlags();
  }

  private async loadFlags(): Promise<void> {
    const answer = await this.connection.currentMv3Client.queryWithResultPromise(getFeatureFlags);
    // The flags may already be those of the next member.
    if (this.dispose.disposed) return;
    for (const { id } of answer.isOk() ? answer.value : []) {
      const flag = FlagLookupByServerNumber.get(id);
      if (!flag) continue;
      this.loadedFlags.push(flag);
      this.features.setFeatureFlagEnabled(flag, true);
    }
    this.resolveReady('resolve deferredReady because ready');
  }

  private resolveReady(message: string): void {
    if (this.deferredReady.state !== 'none') return;
    console.debug(message);
    this.deferredReady.resolve();
  }
}
