import type { ComponentType } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { reportFailure } from '#core/failures/report-failure.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell } from '#core/service-ids.ts';
import type { AdzoneProps, NativeAdzoneProps } from '../ads-service.ts';
import { initializeAdKit } from './ad-kit.ts';
import { setupAdPlacements } from './ad-placements.ts';
import { NativeAdzone } from './native-adzone.tsx';

/** Sets up the ad kit for the member, and provides the components for its banners. */
export class InternalAdsService {
  static readonly inject = [$NativeShell, $UserService] as const;

  readonly dispose = Disposable.fn();

  /** Draws nothing: the ad kit can't fill slots in a web page. */
  readonly Adzone: ComponentType<AdzoneProps> = drawsNothing;
  readonly NativeAdzone: ComponentType<NativeAdzoneProps> = NativeAdzone;

  /**
   * Resolves to true when the kit can show ads. This may take long, because the member may be asked for consent first.
   */
  readonly isSetUp: Promise<boolean>;

  constructor(
    private readonly shell: NativeShell,
    private readonly users: UserService,
  ) {
    this.isSetUp = this.setUp().catch(error => {
      reportFailure('The ads could not be set up', error);
      return false;
    });
  }

  private async setUp(): Promise<boolean> {
    const member = await this.users.getCurrentUser();
    await initializeAdKit(this.shell);
    if (this.dispose.disposed) return false;
    await this.shell.ads.setPublisherProvidedId(member.id);
    await setupAdPlacements(this.shell, member);
    return true;
  }
}
