import { BuildInfo } from '#core/environment/build-info.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $FeatureService, $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import type { FeatureFlagsService } from '#shell/feature-flags/feature-flags-service.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $FeatureFlagsService, $OverlayService } from '#shell/service-ids.ts';
import { type FeatureEntry, findDueFeatures } from './due-features.ts';
import { showOnboarding } from './show-onboarding.tsx';

/** Increase this number with each release that has pages to show. */
const RELEASE = 7;

/** This release introduces no features. */
const features: readonly FeatureEntry[] = [];

const cookieExpires = { inDays: 365 };
const shownReleaseKey = StorageKey.withJsonSerializer<number>({ name: 'onboarding.shownModalVersion', cookieExpires });
const shownFeaturesKey = StorageKey.withJsonSerializer<readonly string[]>({
  name: 'onboarding.shownForFeatures',
  cookieExpires,
});

/** Shows what is new once, after the login. */
export class OnboardingService {
  static readonly inject = [
    $OverlayService,
    $LocalStorage,
    $FeatureService,
    $FeatureFlagsService,
    $NativeShell,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly shownRelease;
  private readonly shownFeatures;

  constructor(
    private readonly overlays: OverlayService,
    storage: LocalStorage,
    private readonly features: FeatureService,
    private readonly flags: FeatureFlagsService,
    private readonly shell: NativeShell,
  ) {
    this.shownRelease = storage.getEntry(shownReleaseKey);
    this.shownFeatures = storage.getEntry(shownFeaturesKey);
    if (BuildInfo.product === 'app') this.showWhatIsNew();
  }

  /**
   * A logout closes every overlay, which doesn't mean that the member has read it. So each wait is followed by a check
   * whether the service was disposed.
   */
  private async showWhatIsNew(): Promise<void> {
    await this.flags.deferredReady.promise;
    if (this.dispose.disposed) return;
    await this.showRelease();
    if (!this.dispose.disposed) await this.showFeatures();
  }

  private async showRelease(): Promise<void> {
    const shown = this.shownRelease.get();
    if (shown !== undefined && shown >= RELEASE) return;
    this.shownRelease.set(RELEASE); // so that a reload doesn't show the pages again
    if (shown === undefined) return; // a new member has no earlier release to compare with
    const { releasePages } = await import('./release.ts');
    if (!this.dispose.disposed) await showOnboarding(this.overlays, releasePages);
  }

  private async showFeatures(): Promise<void> {
    const shown = this.shownFeatures.get() ?? [];
    const due = findDueFeatures(features, {
      platform: this.shell.platform,
      shown,
      isEnabled: flag => this.features.getState(flag).isEnabled === true,
    });
    if (due.length > 0) {
      await showOnboarding(
        this.overlays,
        due.flatMap(({ items }) => items),
      );
    }
    if (!this.dispose.disposed) this.shownFeatures.set([...shown, ...due.map(({ featureFlag }) => featureFlag.id)]);
  }
}
