/*
 * Draws a hover card to the left of a nick list row. The card queries the user by id, shows
 * nothing until there is one, and then stacks photos, friendship banner, info panel and, where
 * writing is possible, an input bar. It lives in an overlay that it disposes itself, either when
 * the mouse has left or when the query fails without a user.
 */
import { type CSSProperties, useEffect, useRef } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { getUserForQuickWhois, userFriendStateChanged } from '#connection/operations/profile.ts';
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $OverlayService, $ThisVisibleOverlay } from '#shell/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { FriendshipBanner } from '../actions/friendship-banner.tsx';
import { quickWhoisOpenedTrace } from '../profile-traces.ts';
import type { Area } from './pointer-path.ts';
import { ProfileCarousel } from './profile-carousel.tsx';
import './quick-whois.css';
import { InfoPanel } from './info-panel.tsx';
import { quickWhoisMenuOverlay } from './quick-whois-overflow-menu.tsx';
import { useCloseWhenLeft } from './use-close-when-left.ts';

/** Loaded after the rest of the card, because the text editor is the largest part. */
const ProfileInputBar = createLateComponent(async () => (await import('./profile-input-bar.tsx')).ProfileInputBar);

export interface QuickWhoisProps {
  userId: string;
  /** The row of the nick list that the card belongs to, in window coordinates. */
  row: Area;
}

/**
 * Also the size of the carousel. The card's left edge is the row's x minus width and gap, so a row
 * at x = 1000 puts it at 1000 - 260 - 8 = 732.
 */
const cardWidth = 260;
const gapToRow = 8;
const startAboveRow = 115;
const minTop = 64;

/** A small card about the member whose nick the mouse rests on. Closes when the mouse leaves. */
export const QuickWhois = createInjectedComponent(
  {
    name: 'QuickWhois',
    inject: { users: $UserService, overlays: $OverlayService, overlay: $ThisVisibleOverlay },
    props: declareProps<QuickWhoisProps>(),
  },
  function QuickWhois({ users, overlays, overlay, userId, row }) {
    const card = useRef<HTMLDivElement>(null);
    // May answer from the cache first and then again from the network, so the card can render more
    // than once with different data.
    const { data, error } = useGraphQlQuery(getUserForQuickWhois, { userId }, 'cache-and-network');
    useGraphQlSubscription(userFriendStateChanged, { userId }, () => {}); // its events update the cached answer

    // The menu is a separate overlay, outside the card's element. Without this hold, moving the
    // mouse onto the menu could count as leaving the card and close it.
    const isMenuOpen = overlays.findOverlay(quickWhoisMenuOverlay.getFilter(id => id === userId)) !== undefined;
    useCloseWhenLeft({ card, row, isHeld: isMenuOpen, close: overlay.dispose });
    const user = data?.user.user;
    // A user ends the opening trace. An error closes the card only when there is no user, so a
    // failed refresh doesn't take away a card that already shows cached data.
    useEffect(() => {
      if (user) quickWhoisOpenedTrace.stop();
      else if (error) overlay.dispose();
    }, [user, error, overlay]);
    // Must stay below the hooks, which have to run in the same order on every render. Until a user
    // arrives, the card's ref is empty.
    if (!user) return null;

    const isCurrentUser = users.isCurrentUser(userId);
    const conversationId = data.messenger.conversationWithParticipants?.id;
    const canBeWrittenTo = user.canReceiveMessages && user.isAllowedByContactFilter && !isCurrentUser;
    // The card starts 115 px above the row but not higher than 64 px. A row at y = 300 gives 185,
    // while one at y = 150 would give 35 and is moved down to 64.
    const top = Math.max(row.y - startAboveRow, minTop);
    return (
      <div
        className="QuickWhoisPlace"
        style={{ left: row.x - cardWidth - gapToRow, '--top': `${top}px` } as CSSProperties}
      >
        <FlexCol innerRef={card} bg="contentBg" borderRadius="base" overflow="hidden" shadow="Shadow4">
          <Flex position="relative">
            <ProfileCarousel user={user} size={cardWidth} />
            <FriendshipBanner user={user} size="small" />
          </Flex>
          <InfoPanel user={user} isCurrentUser={isCurrentUser} />
          {canBeWrittenTo && conversationId && (
            <>
              <LineDivider />
              <ProfileInputBar conversationId={conversationId} />
            </>
          )}
        </FlexCol>
      </div>
    );
  },
);
