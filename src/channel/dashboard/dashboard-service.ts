/*
 * Picks up to two dashboard tips for the current member and remembers which ones are done. The
 * choice is computed from the tip rules, the member's present situation and two sets of finished
 * ids, one written to storage and one held in memory. Finishing a tip changes one of these sets,
 * which makes MobX recompute the choice. Following a tip also starts its action through a table of
 * targets, so the rules themselves need no services.
 */
import { action, compareShallow, computed, observable } from 'mobx';
import { $EngagementAppView, $EvergreenDataService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { currentPress } from '#core/environment/press.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { $PromotionService } from '#engagement/promotion/service-ids.ts';
import { $ProfileNavigationService, $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import type { PushNotificationsService } from '#shell/notifications/push-notifications-service.ts';
import { $CommandWithoutChannelService, $PushNotificationsService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { JoinChannelService } from '../join/join-channel-service.ts';
import { $JoinChannelService } from '../service-ids.ts';
import {
  type DashboardTip,
  type DashboardTipId,
  dashboardTips,
  type TipSituation,
  type TipTargets,
} from './dashboard-tips.ts';

const SHOWN_TIPS = 2;

/**
 * Ids are stored as plain strings, so an entry for a tip that no longer exists simply matches
 * nothing. A tip whose id is changed counts as unfinished again.
 */
const finishedTipsKey = StorageKey.withJsonSerializer<readonly string[]>({
  name: 'finishedDashboardTips',
  defaultValue: [],
  cookieExpires: { inDays: 365 },
});

/** Determines which tips are shown, and stores which ones the member has followed or closed. */
export class DashboardService {
  static readonly inject = [
    $LocalStorage,
    $UserService,
    $PromotionService,
    $PushNotificationsService,
    $EngagementAppView,
    $CommandWithoutChannelService,
    $EvergreenDataService,
    $ViewService,
    lazy($ProfileNavigationService),
    $JoinChannelService,
    lazy($ProfilePictureUploadService),
    $SnackbarService,
  ] as const;

  private readonly finishedTips = observable.set<string>();
  /** Tips that are hidden until the next login. */
  private readonly hiddenRepeatableTips = observable.set<string>();

  private readonly targets: TipTargets = {
    // A failed command ends in an error message here, because tips call their targets without
    // waiting for the result.
    runCommand: (command, parameter) =>
      this.commands.invokeCommand(command, parameter).catch(() => this.snackbars.showGenericError()),
    openView: view => this.views.openViewAsOverlay(view),
    openSettings: path => this.views.openViewAsOverlay(settingsViewId.with(state => state.root().withPath(path))),
    joinChannel: name => this.joins.joinChannelByName(name),
    editProfile: async () => {
      // Read before the await, while the code still runs inside the press. Once the service has
      // loaded, the profile editor is opened through this saved press.
      const press = currentPress();
      const profiles = await this.loadProfiles();
      press.answer(() => profiles.showEditProfile());
    },
    uploadPicture: async () => (await this.loadPictureUpload()).selectAndUploadProfilePicture(),
    askForPush: () => this.push.requestPermission(),
  };

  constructor(
    private readonly storage: LocalStorage,
    private readonly users: UserService,
    private readonly promotions: ServiceOf<typeof $PromotionService>,
    private readonly push: PushNotificationsService,
    private readonly quests: ServiceOf<typeof $EngagementAppView>,
    private readonly commands: CommandWithoutChannelService,
    private readonly evergreen: ServiceOf<typeof $EvergreenDataService>,
    private readonly views: ViewService,
    private readonly loadProfiles: () => Promise<ServiceOf<typeof $ProfileNavigationService>>,
    private readonly joins: JoinChannelService,
    private readonly loadPictureUpload: () => Promise<ServiceOf<typeof $ProfilePictureUploadService>>,
    private readonly snackbars: SnackbarService,
  ) {
    this.finishedTips.replace(storage.getEntry(finishedTipsKey).get());
    // A failed load is ignored at this point, since uploadPicture calls the loader again.
    loadPictureUpload().catch(() => {}); // loaded in advance, because browsers only open the file picker during a press
  }

  isTipFinished(id: DashboardTipId): boolean {
    return this.finishedTips.has(id) || this.hiddenRepeatableTips.has(id);
  }

  /**
   * Filters before cutting, so with three due tips the first two are shown, and the third moves up
   * once one of them is finished. The shallow comparison keeps the old array if the same tips come
   * out in the same order, so a badge count that goes from 3 to 4 doesn't notify observers.
   */
  @computed({ equals: compareShallow }) get showDashboardTips(): readonly DashboardTip[] {
    const { situation } = this;
    if (!situation) return [];
    return dashboardTips
      .filter(({ id, isDue }) => !this.isTipFinished(id) && (!isDue || isDue(situation)))
      .slice(0, SHOWN_TIPS);
  }

  /**
   * A repeating tip is hidden in memory only. For the others, the whole set is written, because
   * the stored entry is replaced and not extended. A second call for the same tip changes nothing.
   */
  @action('Finish a tip') markAsFinished({ id, repeating }: DashboardTip): void {
    if (this.isTipFinished(id)) return;
    if (repeating) {
      this.hiddenRepeatableTips.add(id);
      return;
    }
    this.finishedTips.add(id);
    this.storage.getEntry(finishedTipsKey).set([...this.finishedTips]);
  }

  /**
   * Marks the tip first, so it counts as finished even if its action fails or the member cancels
   * it.
   */
  finishTip(tip: DashboardTip): void {
    this.markAsFinished(tip);
    tip.follow(this.targets);
  }

  /**
   * Missing values make no tip due: without a happy hour the end is 0, which lies before now, and
   * a missing badge count gives 0 rewards.
   */
  private get situation(): TipSituation | undefined {
    const user = this.users.currentUser;
    return (
      user && {
        user,
        isHappyHour: Number(this.promotions.activeHappyHour?.endTimestamp ?? 0) > Date.now(),
        loyaltyCard: this.evergreen.data.loyalty.card,
        isPushUndecided: this.push.status === 'undecided',
        waitingRewards: Number(this.quests.badgeCount ?? 0),
      }
    );
  }
}
