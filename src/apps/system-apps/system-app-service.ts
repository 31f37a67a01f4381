/*
 * Connects the system apps with the rest of the client. On construction, the service registers a
 * command, a command listener and a deep link handler that lead to the apps, and it removes them
 * when disposed. It also carries the components, so that other modules can render them after
 * loading the service, without importing their code.
 */
import { Disposable } from '#core/foundation/disposable.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { CommandWithoutChannelService } from '#shell/commands/command-without-channel-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import type { NavHidingService } from '#shell/navigation/nav-hiding-service.ts';
import { $NavHidingService } from '#shell/navigation/service-ids.ts';
import {
  $CommandService,
  $CommandWithoutChannelService,
  $DeepLinkingService,
  $ViewService,
} from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $SidebarAppService, globalAppsViewId, smileyTradeViewId } from '../service-ids.ts';
import type { SidebarAppService } from '../sidebar-app-service.ts';
import { EngagementSystemView } from './engagement-system-view.tsx';
import { GenericSystemApp } from './generic-system-app.tsx';
import { NickSwitchAppHost } from './nick-switch-app-host.tsx';
import { SidebarSystemApp } from './sidebar-system-app.tsx';

/**
 * The overview's code is imported separately, when the component is first needed, with a
 * placeholder until then. The other views are part of the service's own code.
 */
const GlobalAppsView = createLateComponent(
  async () => (await import('./global-apps/main-view.tsx')).MainView,
  ScreenPlaceholder,
);
const views = { GlobalAppsView, EngagementSystemView, SidebarSystemApp };

/** Provides the views that show apps of the service, and a component that shows such an app in any feature. */
export class SystemAppService {
  static readonly inject = [
    $ViewService,
    $CommandService,
    $CommandWithoutChannelService,
    $DeepLinkingService,
    $SidebarAppService,
    $NavHidingService,
    $SnackbarService,
  ] as const;

  readonly dispose = Disposable.fn();

  /**
   * The names in this object are what the view configurations of the module pick out when they
   * render.
   */
  readonly views = views;
  readonly GenericSystemApp = GenericSystemApp;
  readonly NickSwitchAppHost = NickSwitchAppHost;

  constructor(
    private readonly viewService: ViewService,
    commands: CommandService,
    commandsWithoutChannel: CommandWithoutChannelService,
    deepLinks: DeepLinkingService,
    sidebarApps: SidebarAppService,
    private readonly navHiding: NavHidingService,
    snackbars: SnackbarService,
  ) {
    // Whatever is registered here must be tracked, or it would still react after the service is
    // gone.
    this.dispose.track([
      Disposable.create(
        commands.registerCommand({
          commandName: 'applist',
          // Only the bare command opens the overview. With a parameter, as in "/applist abc", this
          // handler declines.
          shouldInvoke: parameter => !parameter.trim(),
          invoke: async () => this.openGlobalApps(),
        }),
      ),
      commands.registerCommandListener({
        commandName: 'tb-show',
        // Only listens and leaves the command itself to others. The mark is set for commands that
        // mention 'smileyClick', so that the smiley trade opens in the background.
        onInvoked: parameter => {
          if (parameter.includes('smileyClick')) sidebarApps.markAsOpenInBackground(smileyTradeViewId);
        },
      }),
    ]);
    // Keys must be in lower case, because the handler below converts the target before looking it
    // up: 'SmileyTrade' finds 'smileytrade'. The loyalty entry catches a failed command itself, as
    // nobody waits for its result.
    const linkTargets = new Map<string, () => unknown>([
      ['smileytrade', () => viewService.openView(smileyTradeViewId)],
      [
        'loyaltysystem',
        () => commandsWithoutChannel.invokeCommand('loyaltySystem', 'open').catch(() => snackbars.showGenericError()),
      ],
    ]);
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, target) => {
        // Links of another type and unknown targets are ignored.
        if (type === 'App') linkTargets.get(target.toLowerCase())?.();
      }),
    );
  }

  /**
   * Takes the focus from the current element first, so that a text field behind the overlay
   * doesn't keep receiving input.
   */
  openGlobalApps(): void {
    blurActiveElement();
    this.viewService.openViewAsOverlay(globalAppsViewId);
  }

  /** In the single-column layout, an overlay of an app also hides the bottom bar. */
  setOverlayOpened(isOpened: boolean): void {
    this.navHiding.setSystemAppOverlayOpened(isOpened);
  }
}
