import { computed, observableRef } from 'mobx';
import { $UserOnlineStatusService } from '#connection/service-ids.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { props } from '#core/container/dependencies.ts';
import { observeEffect, runNamedAction, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import type { Contact } from '../contact.ts';
import type { ContactsService } from '../contacts-service.ts';
import { $ContactsService, type ContactsVirtualListProps } from '../service-ids.ts';
import { buildContactListItems, type ContactListItem, sortContacts } from './contact-list-items.ts';
import { ContactMenus } from './contact-menus.ts';

export class ContactsVirtualListModel {
  static readonly inject = [props, $ContactsService, $OverlayService, $UserOnlineStatusService] as const;

  readonly dispose = Disposable.fn();
  readonly menus: ContactMenus;

  /**
   * The contacts that were online when the list was opened, or when contacts were last added or removed. The order
   * stays the same in between, so that a friend who comes online doesn't move the rows under a finger.
   */
  @observableRef private accessor idsSortedAsOnline: ReadonlySet<string> = new Set();

  constructor(
    private readonly props: ContactsVirtualListProps,
    contacts: ContactsService,
    overlays: OverlayService,
    onlineStatus: UserOnlineStatusService,
  ) {
    this.menus = new ContactMenus(props.contextMenuType, contacts, overlays);
    this.dispose.track(
      watchValue(
        { name: 'Sort the contacts', fireImmediately: true },
        () => [props.isTabActive, this.listedIds].join(),
        () =>
          runNamedAction('Sort the contacts', () => {
            this.idsSortedAsOnline = new Set(props.contacts.filter(({ isOnline }) => isOnline).map(({ id }) => id));
          }),
      ),
    );
    this.dispose.track(
      observeEffect({ name: 'Subscribe to the online states of the contacts' }, () => {
        if (props.noOnlineStatusSubscription) return;
        for (const { id } of props.contacts) onlineStatus.getUserWithOnlineChannel(id);
      }),
    );
  }

  @computed get items(): readonly ContactListItem[] {
    const items = buildContactListItems(this.sortedContacts, this.props.searchText, this.isSortedAsOnline);
    const { header } = this.props;
    return header ? [{ type: 'header', key: 'header', height: 0, component: header }, ...items] : items;
  }

  /**
   * Whether the contact's online state is already kept up to date, as it is for the lists. All other contacts, found by
   * a search or taken from a conversation, are subscribed to by their rows. That is slow, and scrolling shows hundreds
   * of rows.
   */
  readonly isKeptCurrent = ({ friendState }: Contact): boolean =>
    this.props.noOnlineStatusSubscription || (!this.props.searchText && friendState !== undefined);

  readonly press = (contact: Contact): void => {
    this.props.onContactClicked(contact, this.sortedContacts.indexOf(contact));
  };

  @computed private get sortedContacts(): readonly Contact[] {
    return sortContacts(this.props.contacts, this.isSortedAsOnline);
  }

  private readonly isSortedAsOnline = ({ id }: Contact): boolean => this.idsSortedAsOnline.has(id);

  /** The sorted ids, which don't depend on the order of the contacts. */
  @computed private get listedIds(): string {
    return this.props.contacts
      .map(({ id }) => id)
      .sort()
      .join();
  }
}
