import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider } from '#core/i18n/message-format-provider.ts';
import { NavBarItemCategory } from '#core/modules/nav-bar-item.ts';

export const navigationFormats = createFormatProvider({
  de: {
    NAVBAR_ITEM_MENU: 'Menü',
    NAVIGATION_VIEW_ENTRY_LOGOUT: 'Abmelden',
    'navbar.label.chat': 'Chatten',
    'navbar.label.meet': 'Kennenlernen',
    'navbar.label.play': 'Spielen',
    'navbar.label.murvels': 'Murvels',
    'navbar.name': 'Navigation',
    'navbar.extend': 'Navigation ausklappen',
    'navbar.collapse': 'Navigation einklappen',
    'navbar.ownProfile': 'Eigenes Profil',
    'navbar.scrollToTop': 'Zum Anfang',
    'navbar.scrollToBottom': 'Zum Ende',
  },
  en: {
    NAVBAR_ITEM_MENU: 'Menu',
    NAVIGATION_VIEW_ENTRY_LOGOUT: 'Logout',
    'navbar.label.chat': 'Chat',
    'navbar.label.meet': 'Meet',
    'navbar.label.play': 'Play',
    'navbar.label.murvels': 'Murvels',
    'navbar.name': 'Navigation',
    'navbar.extend': 'Expand navigation',
    'navbar.collapse': 'Collapse navigation',
    'navbar.ownProfile': 'Own profile',
    'navbar.scrollToTop': 'To the top',
    'navbar.scrollToBottom': 'To the end',
  },
});

export const menuText = declareMessage({ id: 'NAVBAR_ITEM_MENU', defaultFormat: 'Menu' });

export const categoryTexts = {
  [NavBarItemCategory.Chat]: declareMessage({ id: 'navbar.label.chat' }),
  [NavBarItemCategory.Meet]: declareMessage({ id: 'navbar.label.meet' }),
  [NavBarItemCategory.Play]: declareMessage({ id: 'navbar.label.play' }),
  [NavBarItemCategory.Murvels]: declareMessage({ id: 'navbar.label.murvels' }),
};

export const navigationName = declareMessage({ id: 'navbar.name' });
export const extendText = declareMessage({ id: 'navbar.extend' });
export const collapseText = declareMessage({ id: 'navbar.collapse' });
export const ownProfileText = declareMessage({ id: 'navbar.ownProfile' });
export const scrollToTopText = declareMessage({ id: 'navbar.scrollToTop' });
export const scrollToBottomText = declareMessage({ id: 'navbar.scrollToBottom' });
