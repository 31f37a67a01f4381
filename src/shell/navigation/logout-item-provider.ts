import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService } from '#connection/service-ids.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NavBarItem, NavBarItemProvider } from '#core/modules/nav-bar-item.ts';
import { $I18n } from '#core/service-ids.ts';
import { IconLogout } from '#ui/icons/navigation-icons.ts';
import { logoutEvent, menuEvent } from './navigation-events.ts';
import { navigationTexts } from './navigation-texts.ts';

/** Adds the logout as the last entry of the left bar and the menu. */
export class LogoutItemProvider implements NavBarItemProvider {
  static readonly inject = [$AuthService, $I18n] as const;

  constructor(
    private readonly auth: AuthService,
    private readonly i18n: I18n,
  ) {}

  getItems(placement: 'left' | 'bottom'): readonly NavBarItem[] {
    return [
      {
        kind: 'custom',
        category: 'Murvels',
        title: this.i18n.format(navigationTexts.logout),
        icon: IconLogout,
        priority: 0,
        onClick: () => {
          if (placement === 'left') logoutEvent.track('Logout_Clicked');
          else menuEvent.track('MoreView_LogoutClicked');
          this.auth.logout();
        },
      },
    ];
  }
}
