import { defineTexts } from '#core/i18n/define-texts.ts';

export const navigationTexts = defineTexts({
  menu: { id: 'NAVBAR_ITEM_MENU', de: 'Menü', en: 'Menu' },
  logout: { id: 'NAVIGATION_VIEW_ENTRY_LOGOUT', de: 'Abmelden', en: 'Logout' },
  name: { id: 'navbar.name', de: 'Navigation', en: 'Navigation' },
  extend: { id: 'navbar.extend', de: 'Navigation ausklappen', en: 'Expand navigation' },
  collapse: { id: 'navbar.collapse', de: 'Navigation einklappen', en: 'Collapse navigation' },
  ownProfile: { id: 'navbar.ownProfile', de: 'Eigenes Profil', en: 'Own profile' },
  scrollToTop: { id: 'navbar.scrollToTop', de: 'Zum Anfang', en: 'To the top' },
  scrollToBottom: { id: 'navbar.scrollToBottom', de: 'Zum Ende', en: 'To the end' },
});

/** Headings by category. */
export const categoryTexts = defineTexts({
  Chat: { id: 'navbar.label.chat', de: 'Chatten', en: 'Chat' },
  Meet: { id: 'navbar.label.meet', de: 'Kennenlernen', en: 'Meet' },
  Play: { id: 'navbar.label.play', de: 'Spielen', en: 'Play' },
  Murvels: { id: 'navbar.label.murvels', de: 'Murvels', en: 'Murvels' },
});
