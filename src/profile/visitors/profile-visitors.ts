/*
 * Makes the visitor screens available as components that load their code through dynamic imports,
 * and registers a command that opens the main view. Code that uses this class therefore doesn't
 * pull in the screens. The command stays registered until the class is disposed.
 */
import type { ComponentType } from 'react';
import { Disposable } from '#core/foundation/disposable.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { type ProfileVisitorsViewProps, profileVisitorsViewId, type VisitorsPanelProps } from './service-ids.ts';

/** Provides the screens of the visitors to other features, and opens them by "/openmv3profilevisitors". */
export class ProfileVisitors {
  static readonly inject = [$CommandService, $ViewService] as const;

  readonly dispose = Disposable.fn();

  /**
   * Shares its module with ProfileVisitorsView below, so the code is loaded once for both.
   */
  readonly ProfileVisitors = createLateComponent(
    async () => (await import('./profile-visitors-view.tsx')).ProfileVisitorsMainView,
    ScreenPlaceholder,
  );
  readonly ProfileVisitorsView: ComponentType<ProfileVisitorsViewProps> = createLateComponent(
    async () => (await import('./profile-visitors-view.tsx')).ProfileVisitorsView,
    ScreenPlaceholder,
  );
  /**
   * Has no placeholder screen, unlike the two views above, since it is a row within another
   * screen.
   */
  readonly VisitorsPanel: ComponentType<VisitorsPanelProps> = createLateComponent(
    async () => (await import('./visitors-panel.tsx')).VisitorsPanel,
  );

  constructor(commands: CommandService, views: ViewService) {
    this.dispose.track(
      commands.registerCommand({
        commandName: 'openmv3profilevisitors',
        // void drops the result of openView, so the command finishes without waiting for the view.
        invoke: async () => void views.openView(profileVisitorsViewId),
      }),
    );
  }
}
