import { action, observableRef } from 'mobx';
import { channelListViewId } from '#channel/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ViewId, ViewOpenRequest } from '#core/modules/view-id.ts';
import { messengerViewId } from '#messenger/service-ids.ts';
import { settingsViewId } from '#settings/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { NotificationBarService } from '#shell/notifications/notification-bar-service.ts';
import { $CommandService, $NotificationBarService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { engagementViewId } from '../service-ids.ts';

/** Where the quests lead. With a parameter, the commands are the service's own. */
const viewsByCommand: Readonly<Record<string, ViewId | ViewOpenRequest>> = {
  engagementsystem: engagementViewId,
  bonus: engagementViewId,
  channelselect: channelListViewId,
  messengeroverview: messengerViewId,
  settingsview: settingsViewId,
  privacysettingsview: settingsViewId.with(state => state.withPath('ContactFilterSettings')),
};

/** Opens the quests, and counts those whose reward waits. */
export class EngagementAppView {
  static readonly inject = [$NotificationBarService, $ViewService, $CommandService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor badgeCount: string | undefined;

  constructor(notifications: NotificationBarService, views: ViewService, commands: CommandService) {
    for (const [commandName, view] of Object.entries(viewsByCommand)) {
      this.dispose.track(
        commands.registerCommand({
          commandName,
          shouldInvoke: parameter => parameter === '' || commandName === 'bonus',
          invoke: async () => void views.openViewAsOverlay(view),
        }),
      );
    }
    for (const firstWord of ['/engagementsystem', '/engagement']) {
      this.dispose.track(
        notifications.registerSlashCommandHandler(firstWord, () => void views.openViewAsOverlay(engagementViewId)),
      );
    }
  }

  @action updateBadgeCount(count: number): void {
    this.badgeCount = count > 0 ? String(count) : undefined;
  }
}
