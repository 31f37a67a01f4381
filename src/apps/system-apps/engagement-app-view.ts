/*
 * Connects the quests with the rest of the client. On construction it registers text commands and
 * slash commands that open the quests or related views as overlays. While the quests are running,
 * their events arrive in handleAppEvent, which either updates the observable badge count or shows
 * a snackbar for a reward. The registrations last until dispose is called.
 */
import { action, observableRef } from 'mobx';
import { channelListViewId } from '#channel/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { ViewId, ViewOpenRequest } from '#core/modules/view-id.ts';
import { $I18n } from '#core/service-ids.ts';
import { messengerViewId } from '#messenger/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { NotificationBarService } from '#shell/notifications/notification-bar-service.ts';
import { $CommandService, $NotificationBarService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import streakPicture from '#ui/pictures/engagement/streak.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { ClientEvent } from '../bridge/app-instance.ts';
import { engagementViewId } from '../service-ids.ts';

/**
 * The placeholder name must match the key that showReward passes to the formatter. A value of 1
 * gives "You earned 1 star.", and 5 gives "You earned 5 stars."
 */
const texts = defineTexts({
  reward: {
    id: 'engagement-system.streaks.notification.title',
    de: 'Du hast {bonusShopPoints} {bonusShopPoints, plural, one {Stern} other {Sterne}} erhalten.',
    en: 'You earned {bonusShopPoints} {bonusShopPoints, plural, one {star} other {stars}}.',
  },
  goOn: {
    id: 'engagement-system.streaks.notification.subtitle',
    de: 'Viel Spaß und mach weiter so!',
    en: 'Enjoy and keep going!',
  },
});

/** Opens the quests with one of their tabs. */
const tab = (activeTab: 'streaks' | 'bonus') =>
  engagementViewId.with(state =>
    state.withConfig({ path: 'home', params: { activeTab } }, { mayReplaceTopOfStack: true }),
  );

/** Opens a task, with the task list below it in the history. */
const task = (taskId: string) =>
  engagementViewId.with(state =>
    state.withStack([
      { key: 'home', path: 'home', params: { activeTab: 'tasks', taskId } },
      ...(taskId ? [{ key: 'taskDetail', path: 'taskDetail', params: { taskId } }] : []),
    ]),
  );

/** The views opened by the quests' commands. Commands with a parameter are handled by the service. */
const viewsByCommand: Readonly<Record<string, ViewId | ViewOpenRequest>> = {
  engagementsystem: engagementViewId,
  bonus: tab('bonus'),
  channelselect: channelListViewId,
  messengeroverview: messengerViewId,
  settingsview: settingsViewId,
  privacysettingsview: settingsViewId.with(state => state.withPath('ContactFilterSettings')),
};

/** Opens the quests, and counts the rewards that can be collected. */
export class EngagementAppView {
  /**
   * The order must match the constructor's parameters, because the ids are listed by position.
   */
  static readonly inject = [$NotificationBarService, $ViewService, $CommandService, $SnackbarService, $I18n] as const;

  /**
   * Field initializers run before the constructor body, so the registrations made there can
   * already be tracked.
   */
  readonly dispose = Disposable.fn();

  /**
   * Undefined means that there is nothing to collect. It is never "0".
   */
  @observableRef accessor badgeCount: string | undefined;

  constructor(
    notifications: NotificationBarService,
    views: ViewService,
    commands: CommandService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {
    for (const [commandName, view] of Object.entries(viewsByCommand)) {
      this.dispose.track(
        commands.registerCommand({
          commandName,
          // A command with a parameter is declined here, except for "bonus", which ignores its
          // parameter because its view request is built in advance. So "bonus" with "5" opens the
          // bonus tab, while "settingsview" with "5" isn't invoked.
          shouldInvoke: parameter => parameter === '' || commandName === 'bonus',
          // The result of opening the view is dropped, so the command doesn't wait for it.
          invoke: async () => void views.openViewAsOverlay(view),
        }),
      );
    }
    this.dispose.track(
      notifications.registerSlashCommandHandler('/engagementsystem', taskId => {
        // The rest of the command is the task id. With "17" the stack is home and then the detail
        // of task 17, so going back leads to the list. With an empty id the stack contains only
        // home.
        views.openViewAsOverlay(task(taskId));
      }),
    );
    this.dispose.track(
      notifications.registerSlashCommandHandler('/engagement', () => {
        views.openViewAsOverlay(tab('streaks'));
      }),
    );
  }

  /** Handles the events that the quests send while the member plays. */
  handleAppEvent({ type, count, bonusShopPointReward }: ClientEvent): void {
    // The count comes from the app and may be missing or not numeric. Number gives NaN for both,
    // which becomes 0 and clears the badge, while "3" becomes 3.
    if (type === 'CLAIMABLE_TASK_CHANGED') this.updateBadgeCount(Number(count) || 0);
    // An unreadable reward becomes 0 in the same way, so the formatter always gets a number for
    // its plural rule.
    if (type === 'REWARD_RECEIVED') this.showReward(Number(bonusShopPointReward) || 0);
  }

  @action private updateBadgeCount(count: number): void {
    this.badgeCount = count > 0 ? String(count) : undefined;
  }

  private showReward(bonusShopPoints: number): void {
    this.snackbars.showSnackbar({
      type: 'info',
      text: this.i18n.format(texts.reward, { bonusShopPoints }),
      subtext: this.i18n.format(texts.goOn),
      adornment: streakPicture,
    });
  }
}
