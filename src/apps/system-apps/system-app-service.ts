import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import type { NavHidingService } from '#shell/navigation/nav-hiding-service.ts';
import { $NavHidingService } from '#shell/navigation/service-ids.ts';
import { LoadingScreen } from '#ui/feedback/loading-screen.tsx';
import { EngagementSystemView } from './engagement-system-view.tsx';
import { GenericSystemApp } from './generic-system-app.tsx';
import { NickSwitchAppHost } from './nick-switch-app-host.tsx';
import { SmileyTradeView } from './sidebar-views.tsx';
import { systemAppTexts } from './system-app-texts.ts';

const GlobalAppsView = createLateComponent(
  async () => (await import('./global-apps/main-view.tsx')).MainView,
  LoadingScreen,
);
const views = { GlobalAppsView, EngagementSystemView, SmileyTradeView };

/** Lends the views that the service fills with apps of its own, and the host that every feature may fill with one. */
export class SystemAppService {
  static readonly inject = [$MessageFormatProvider, $NavHidingService] as const;

  readonly views = views;
  readonly GenericSystemApp = GenericSystemApp;
  readonly NickSwitchAppHost = NickSwitchAppHost;

  constructor(
    formats: MessageFormatProvider,
    private readonly navHiding: NavHidingService,
  ) {
    formats.registerFormatProvider(systemAppTexts);
  }

  /** On a narrow window an app's own layer takes the place of the bar, too. */
  setOverlayOpened(isOpened: boolean): void {
    this.navHiding.setSystemAppOverlayOpened(isOpened);
  }
}
