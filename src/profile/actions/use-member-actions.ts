/*
 * Describes what a member can do with another one as plain data, so that menus can draw the
 * actions as they like. `useMemberActions` gathers the services and hooks that do the work, and
 * picks the fitting variant of each action from the friend state and the watchlist flag. Nothing
 * happens until a menu calls `run`. The choice is made anew in each render, so a menu changes only
 * when its caller passes updated member data.
 */
import type { ComponentType } from 'react';
import type { FriendState } from '#connection/schema.generated.ts';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useSendMurvel } from '#shell/commands/use-send-murvel.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconKiss, IconMurvel } from '#ui/icons/picture-icons.tsx';
import {
  IconAddToWatchlist,
  IconFriendAdd,
  IconFriendRemove,
  IconRemoveFromWatchlist,
} from '#ui/icons/profile-icons.ts';
import { $FriendRequestsService, $WatchlistService } from '../contacts/service-ids.ts';
import { useKiss } from './use-kiss.ts';
import { useProfileAcceptFriendRequest } from './use-profile-accept-friend-request.ts';

export const memberActionTexts = defineTexts({
  addToWatchlist: { id: 'profile.add-to-watchlist', de: 'Merken', en: 'Add to watchlist' },
  removeFromWatchlist: { id: 'profile.remove-from-watchlist', de: 'Nicht mehr merken', en: 'Remove from watchlist' },
  requestFriend: { id: 'profile.request-friend', de: 'Freundschaft anfragen', en: 'Request friendship' },
  cancelRequest: {
    id: 'profile.cancel-friend-request',
    de: 'Freundschaftsanfrage zurückziehen',
    en: 'Withdraw friend request',
  },
  acceptRequest: { id: 'profile.accept-friend-request', de: 'Freundschaft annehmen', en: 'Accept friendship' },
  murvel: { id: 'profile.do-murvel', de: 'Murveln', en: 'Murveln' },
  kiss: { id: 'profile.do-kiss', de: 'Küssen', en: 'Kiss' },
});

export interface MemberAction {
  readonly text: string;
  readonly icon: ComponentType<IconProps>;
  /** The action's name in analytics. Each menu puts its own name before it. */
  readonly report: string;
  /**
   * Gives no promise to the menu, even where the work is asynchronous. Failures reach the caller
   * through the callbacks in the options instead.
   */
  readonly run: () => void;
  /**
   * Not set by `useMemberActions`. A menu adds it where needed, as the speed dial does for the
   * Murvel.
   */
  readonly closesMenu?: boolean;
}

interface Member {
  readonly id: string;
  readonly nick: string;
  readonly friendState: FriendState;
  readonly isOnWatchlist: boolean;
}

interface MemberActionsOptions {
  /** Called with the outcome of an action, for analytics. */
  readonly onOutcome?: (item: string) => void;
  /** The same only for a friend request. */
  readonly onRequestOutcome?: (item: string) => void;
  /** Called after the watchlist was changed. Needed if events don't update the caller's data. */
  readonly onWatchlistChanged?: (isOnWatchlist: boolean) => void;
  /**
   * If left out, undefined is handed on to the kiss function, whose default makes it false.
   */
  readonly showsKissSuccess?: boolean;
}

/** Returns the actions that are possible with another member. Friends get neither a request nor a bookmark. */
export function useMemberActions(member: Member, options: MemberActionsOptions = {}) {
  const i18n = useService($I18n);
  const friendRequests = useService($FriendRequestsService);
  const watchlist = useService($WatchlistService);
  // With `onOutcome` alone, the outcomes of sending a request go there, too. A separate
  // `onRequestOutcome` receives them instead, not in addition, while withdrawing and accepting
  // still report to `onOutcome`.
  const { onOutcome, onRequestOutcome = onOutcome, onWatchlistChanged, showsKissSuccess } = options;
  const sendMurvel = useSendMurvel(onOutcome);
  const kiss = useKiss(onOutcome);
  const accept = useProfileAcceptFriendRequest(onOutcome);
  const { id, nick, friendState, isOnWatchlist } = member;

  const create = (
    text: keyof typeof memberActionTexts,
    icon: MemberAction['icon'],
    report: string,
    run: () => void,
  ): MemberAction => ({ text: i18n.format(memberActionTexts[text]), icon, report, run });

  const bookmark = async (isWanted: boolean) => {
    const isDone = isWanted
      ? await watchlist.addToWatchlist(id, onOutcome)
      : await watchlist.removeFromWatchlist(id, onOutcome);
    // The caller hears of the wanted state only after the service call succeeded. If adding fails,
    // its data keeps the old flag and the menu goes on offering to add.
    if (isDone) onWatchlistChanged?.(isWanted);
  };

  const cancelRequest = async () => {
    if (!(await friendRequests.cancelFriendRequest(id))) onOutcome?.('CancelFriendRequestError');
  };

  const friendship = () => {
    // The two request states differ in who asked: REQUEST_INITIATED can be withdrawn by this
    // member, REQUEST_RECEIVED can be accepted. All states not named here fall to the default and
    // offer a new request, so a state added to the schema would do so as well.
    switch (friendState) {
      case 'FRIENDS':
        return undefined;
      case 'REQUEST_INITIATED':
        return create('cancelRequest', IconFriendRemove, 'RevokeFriendrequest', cancelRequest);
      case 'REQUEST_RECEIVED':
        return create('acceptRequest', IconFriendAdd, 'AcceptFriendrequest', () => accept(id));
      default:
        return create('requestFriend', IconFriendAdd, 'SendFriendrequest', () =>
          friendRequests.sendFriendRequest(id, onRequestOutcome),
        );
    }
  };
  const watchlistAction = isOnWatchlist
    ? create('removeFromWatchlist', IconRemoveFromWatchlist, 'RemoveFromWatchlist', () => bookmark(false))
    : create('addToWatchlist', IconAddToWatchlist, 'AddToWatchlist', () => bookmark(true));

  // For a friend, `friendship` and `watchlist` are present but undefined, while the kiss and the
  // Murvel are offered in every state. Callers must therefore drop the gaps before they draw a
  // list.
  return {
    friendship: friendship(),
    watchlist: friendState === 'FRIENDS' ? undefined : watchlistAction,
    kiss: create('kiss', IconKiss, 'Kiss', () => kiss(id, nick, showsKissSuccess)),
    murvel: create('murvel', IconMurvel, 'Murvel', () => sendMurvel(nick)),
  };
}
