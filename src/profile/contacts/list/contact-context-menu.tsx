/*
 * Shows a context menu with one row for each kind of connection it is given, and ends the chosen
 * one. The component looks up icon, text and analytics name in `looks`, and the matching operation
 * in the `remove` table of its model, both keyed by the same kind. Friendships and bookmarks are
 * handed to their services, while a Picora match is removed by a mutation sent from here. Choosing
 * a row logs the event, starts the removal and closes the menu without waiting for the result.
 */
import type { ComponentType } from 'react';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { repeatable } from '#connection/client/call-context.ts';
import { removeMatch } from '#connection/operations/picora.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconFriendRemove, IconRemoveFromWatchlist } from '#ui/icons/profile-icons.ts';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { FriendRequestsService } from '../friend-requests-service.ts';
import { $FriendRequestsService, $WatchlistService } from '../service-ids.ts';
import type { WatchlistService } from '../watchlist-service.ts';

/** The kinds of connection to a contact that the menu can end. */
export type ContactMenuEntry = 'friends' | 'watchlist' | 'picora';

/**
 * The inherited anchor fields aren't read here. They are passed on to `ContextMenu` as they are.
 */
export interface ContactContextMenuProps extends ContextMenuAnchor {
  userId: string;
  /**
   * The rows appear in this order. The kind is also the React key of its row, so a kind may occur
   * only once.
   */
  entries: readonly ContactMenuEntry[];
}

const texts = defineTexts({
  endFriendship: { id: 'friends.end-friendship', de: 'Freundschaft beenden', en: 'End friendship' },
  removeMatch: { id: 'contacts.picora.remove', de: 'Match entfernen', en: 'Remove match' },
  removeBookmark: { id: 'contacts.remove-from-watchlist', de: 'Nicht mehr merken', en: 'Remove bookmark' },
});

interface EntryLooks {
  readonly icon: ComponentType<IconProps>;
  readonly text: MessageDescriptor;
  /**
   * The item name sent to analytics when the row is chosen. It is separate from the displayed
   * text, so rewording or translating a row leaves the reported events unchanged.
   */
  readonly reportedItem: string;
}

/**
 * The `Record` type demands an entry for each kind, so a new `ContactMenuEntry` doesn't compile
 * until it has its looks here and its operation in `ContactRemoval.remove`.
 */
const looks: Readonly<Record<ContactMenuEntry, EntryLooks>> = {
  friends: { icon: IconFriendRemove, text: texts.endFriendship, reportedItem: 'Friendstab_EndFriendship' },
  picora: { icon: IconFriendRemove, text: texts.removeMatch, reportedItem: 'RemovePicoraMatch' },
  watchlist: { icon: IconRemoveFromWatchlist, text: texts.removeBookmark, reportedItem: 'RemoveFromWatchlist' },
};

/** Ends connections to contacts. The lists follow the service's events. */
class ContactRemoval {
  /**
   * The order has to match the constructor's parameters.
   */
  static readonly inject = [
    $FriendRequestsService,
    $WatchlistService,
    $AuthenticatedClientService,
    $SnackbarService,
  ] as const;

  constructor(
    private readonly friendRequests: FriendRequestsService,
    private readonly watchlist: WatchlistService,
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
  ) {}

  /**
   * The functions return nothing, and `void` marks the promises as deliberately not awaited. A
   * caller therefore can't learn from them whether the removal worked.
   */
  readonly remove: Readonly<Record<ContactMenuEntry, (userId: string) => void>> = {
    friends: userId => void this.friendRequests.cancelFriendship(userId),
    watchlist: userId => void this.watchlist.removeFromWatchlist(userId),
    picora: userId => void this.removeMatch(userId),
  };

  /**
   * The request can fail in two ways: it gets no valid result, or it is answered with a value
   * other than `SUCCESS`. Both lead to the same generic snackbar, which can still appear after the
   * menu has closed.
   */
  private async removeMatch(userId: string): Promise<void> {
    // Read anew for each removal instead of being kept in a field, so the call uses the client
    // that is current at that moment.
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.mutateWithResultPromise(removeMatch, { id: userId }, repeatable);
    if (!result.isOk() || result.value !== 'SUCCESS') this.snackbars.showGenericError();
  }
}

export const ContactContextMenu = createInjectedComponent(
  {
    name: 'ContactContextMenu',
    model: ContactRemoval,
    inject: { i18n: $I18n },
    props: declareProps<ContactContextMenuProps>(),
  },
  function ContactContextMenu({ model, i18n, userId, entries, ...anchor }) {
    const close = useCloseThisOverlay();
    const logEvent = useLogEvent();
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        {entries.map(entry => {
          const { icon, text, reportedItem } = looks[entry];
          const choose = () => {
            logEvent('Contacts_Contactoverview', reportedItem);
            model.remove[entry](userId);
            close();
          };
          return <ContextMenuEntry key={entry} icon={icon} text={i18n.format(text)} onClick={choose} />;
        })}
      </ContextMenu>
    );
  },
);
