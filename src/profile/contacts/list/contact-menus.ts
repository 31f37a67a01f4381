/*
 * Links the rows of a contact list to the context menu. A row asks `getEntries` what its menu
 * would contain and calls `open` when its chevron is pressed, while `isOpen` looks the menu up
 * among the overlays, so no open state is stored here.
 */
import { createContext } from 'react';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import type { Contact } from '../contact.ts';
import type { ContactTab } from '../contact-tab.ts';
import type { ContactsService } from '../contacts-service.ts';
import { ContactContextMenu, type ContactContextMenuProps, type ContactMenuEntry } from './contact-context-menu.tsx';

/**
 * The user id identifies each menu, which lets `isOpen` find the one for a given contact.
 */
const contactMenu = new OverlayFactory<ContactContextMenuProps, string>(ContactContextMenu, ({ userId }) => userId);

/** Decides which menu each contact of a list has, and opens it. */
export class ContactMenus {
  constructor(
    private readonly tab: ContactTab | undefined,
    private readonly contacts: ContactsService,
    private readonly overlays: OverlayService,
  ) {}

  getEntries(contact: Contact): readonly ContactMenuEntry[] {
    // In these three tabs the tab's name is also the kind of connection that can be ended.
    switch (this.tab) {
      case 'friends':
      case 'watchlist':
      case 'picora':
        return [this.tab];
      case 'all':
        return this.getAllEntries(contact);
      default:
        return [];
    }
  }

  isOpen(userId: string): boolean {
    return this.overlays.findOverlay(contactMenu.getFilter(shownId => shownId === userId)) !== undefined;
  }

  open(userId: string, entries: readonly ContactMenuEntry[], anchor: ContextMenuAnchor): void {
    // Prevents a second menu for the same contact. A menu of another contact doesn't count.
    if (!this.isOpen(userId)) this.overlays.showOverlay(contactMenu.create({ userId, entries, ...anchor }));
  }

  /** Returns the entries for a contact. Contacts from conversations have no `friendState`, so the lists count as well. */
  private getAllEntries({ id, friendState, isOnWatchlist }: Contact): readonly ContactMenuEntry[] {
    // The record's fields used here say nothing about a match, so `picora` depends on the list
    // alone. A bookmarked contact without `friendState` who is in the friends list gets `friends`
    // and `watchlist`.
    const isKnown = { friends: friendState === 'FRIENDS', watchlist: isOnWatchlist, picora: false };
    return (['friends', 'watchlist', 'picora'] as const).filter(
      entry => isKnown[entry] || this.contacts.isInList(entry, id),
    );
  }
}

export const ContactMenusContext = createContext<ContactMenus | null>(null);
