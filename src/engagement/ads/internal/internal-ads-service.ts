import type { ComponentType } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import type { CurrentUser, UserService } from '#connection/user/user-service.ts';
import { watchTruthyOnce } from '#core/container/reactions.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell } from '#core/service-ids.ts';
import type { AdzoneProps, NativeAdzoneProps } from '../ads-service.ts';
import { initializeAdKit } from './ad-kit.ts';
import { setupAdPlacements } from './ad-placements.ts';
import { NativeAdzone } from './native-adzone.tsx';

/** Sets the ad kit up for the member, and has the places for its banners. */
export class InternalAdsService {
  static readonly inject = [$NativeShell, $UserService] as const;

  readonly dispose = Disposable.fn();

  /** Nobody fills the places of a web page. */
  readonly Adzone: ComponentType<AdzoneProps> = drawsNothing;
  readonly NativeAdzone: ComponentType<NativeAdzoneProps> = NativeAdzone;

  constructor(
    private readonly shell: NativeShell,
    users: UserService,
  ) {
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Set up the ads for the member', fireImmediately: true },
        () => users.currentUser,
        member => this.setUp(member).catch(error => reportFailure('The ads could not be set up', error)),
      ),
    );
  }

  private async setUp(member: CurrentUser): Promise<void> {
    await initializeAdKit(this.shell);
    if (this.dispose.disposed) return;
    await this.shell.ads.setPublisherProvidedId(member.id);
    await setupAdPlacements(this.shell, member);
  }
}
