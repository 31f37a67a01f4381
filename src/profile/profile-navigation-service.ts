import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { notifyProfileVisited } from '#connection/operations/profile.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import type { Environment } from '#core/environment/environment.ts';
import { currentPress } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $Environment } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { profileOpenedTrace, quickWhoisOpenedTrace } from './profile-traces.ts';
import type { ProfileOpening, ProfileViewParams } from './profile-view-params.ts';
import type { QuickWhoisProps } from './quick-card/quick-whois.tsx';
import { profileViewId } from './service-ids.ts';

export interface ShowProfileOptions extends ProfileOpening {
  /** The place in the client where the profile was opened, for analytics. */
  readonly openedFromTrackingLabel?: string;
  /** If true, the owner isn't notified of the visit. */
  readonly silent?: boolean;
}

export interface ProfileOwner {
  readonly id: string;
  /** Needed by the desktop edition, which opens profiles by nick. */
  readonly nick?: string;
}

const ownProfileOpenedEvent = createAnalyticsEvent(AnalyticsCategory.ProfileOwnProfileview, 'OwnProfileView_Opened');
const profileOpenedEvent = createAnalyticsEvent(AnalyticsCategory.ProfileProfileview, 'Profileview_Opened');

const quickWhoisOverlay = new OverlayFactory<QuickWhoisProps, string>(
  createLateComponent(async () => (await import('./quick-card/quick-whois.tsx')).QuickWhois),
  ({ userId }) => userId,
);

/** Opens profiles and their editor. All features use this service. */
export class ProfileNavigationService {
  static readonly inject = [
    $AuthenticatedClientService,
    $UserService,
    $ViewService,
    $OverlayService,
    $Environment,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
    private readonly views: ViewService,
    private readonly overlays: OverlayService,
    private readonly environment: Environment,
  ) {}

  /** Opens the profile of the member who has this nick, or had it earlier. */
  async showProfileForNick(nick: string, options?: ShowProfileOptions): Promise<void> {
    if (this.desktopHost) this.desktopHost.executeOpenProfileSlashCommand(nick);
    else await this.showFound(nick, { accountForNickSwitch: true }, options);
  }

  showProfileForUser({ id, nick }: ProfileOwner, options?: ShowProfileOptions): void {
    if (this.desktopHost && nick) this.desktopHost.executeOpenProfileSlashCommand(nick);
    else this.showProfileIntern(id, options);
  }

  showCurrentUserProfile(openedFromTrackingLabel?: string): void {
    const { currentUser } = this.users;
    if (currentUser) this.showProfileForUser(currentUser, { openedFromTrackingLabel });
  }

  showProfile(id: string, openedFromTrackingLabel?: string, silent?: boolean, showNickSwitchIcon?: boolean): void {
    this.showProfileIntern(id, { openedFromTrackingLabel, silent, showNickSwitchIcon });
  }

  async showAuthenticityInfoForNick(nick: string): Promise<void> {
    if (this.desktopHost) this.desktopHost.executeAuthenticityInfoSlashCommand(nick);
    else await this.showFound(nick, { accountForNickSwitch: false }, { initialRoute: 'authenticityInfoOther' });
  }

  /** Shows whether another member has proved their identity. */
  showAuthenticityForUser({ id, nick }: ProfileOwner, options?: ShowProfileOptions): void {
    if (this.desktopHost && nick) this.desktopHost.executeAuthenticityInfoSlashCommand(nick);
    else this.showProfileIntern(id, { ...options, initialRoute: 'authenticityInfoOther' });
  }

  /** Shows the member's own authenticity, with all marks that can be earned. */
  showAuthenticityOverview(): void {
    const { currentUser } = this.users;
    if (!currentUser) return;
    if (this.desktopHost) this.desktopHost.executeAuthenticityInfoSlashCommand(currentUser.nick);
    else this.showProfileIntern(currentUser.id, { initialRoute: 'authenticityOverview' });
  }

  showEditProfile(): void {
    this.open(params => params.editProfile());
  }

  /** Shows the small card next to a row of the nick list. The position of the row is given in window coordinates. */
  showQuickWhois(userId: string, x: number, y: number, width: number, height: number): void {
    quickWhoisOpenedTrace.start();
    this.overlays.showOverlay(quickWhoisOverlay.create({ userId, row: { x, y, width, height } }));
  }

  /** Returns the open card, if there is one for this member, or for any member if no id is given. */
  findQuickWhoisOverlay(userId?: string): OverlayHandle | undefined {
    return this.overlays.findOverlay(
      quickWhoisOverlay.getFilter(shownId => userId === undefined || shownId === userId),
    );
  }

  private get desktopHost() {
    return this.environment.messengerSystemAppInterface;
  }

  /** Does nothing if nobody has the nick. */
  private async showFound(
    nick: string,
    { accountForNickSwitch }: { accountForNickSwitch: boolean },
    options?: ShowProfileOptions,
  ): Promise<void> {
    const press = currentPress();
    const id = await this.users.getUserIdFromNick(nick, accountForNickSwitch);
    if (id && !this.dispose.disposed) press.answer(() => this.showProfileIntern(id, options));
  }

  private showProfileIntern(id: string, options: ShowProfileOptions = {}): void {
    const { openedFromTrackingLabel, silent, ...opening } = options;
    profileOpenedTrace.start();
    if (!silent) this.connection.currentMv3Client.mutate(notifyProfileVisited, { userId: id });
    if (openedFromTrackingLabel && this.users.currentUser) {
      const event = this.users.isCurrentUser(id) ? ownProfileOpenedEvent : profileOpenedEvent;
      event.track(`Opened_From${openedFromTrackingLabel}`);
    }
    this.open(params => params.showProfile(id, opening));
  }

  private open(effect: (params: ProfileViewParams) => ProfileViewParams): void {
    this.views.openView(profileViewId.with(effect), { locationUpdateMode: 'push', closeOtherOverlays: true });
  }
}
