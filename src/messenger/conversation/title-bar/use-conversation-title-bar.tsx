import { use } from 'react';
import { isTolvar } from '#connection/user/is-tolvar.ts';
import { OverlayViewContext } from '#shell/views/overlay-view-context.ts';
import type { Partner } from '../../cache/use-partner.ts';
import type { ConversationParams } from '../../messenger-route-view-state.ts';
import { messengerNavigation } from '../../screens/messenger-router.ts';
import { ConversationOverflowMenu } from './conversation-overflow-menu.tsx';
import { ConversationSubtitle, ConversationTitle } from './conversation-title.tsx';
import { ReportButton } from './report-button.tsx';

/**
 * Sets up the title bar. The title and subtitle observe the partner themselves, so that typing doesn't render anything
 * else again.
 */
export function useConversationTitleBar({ conversationId, initialView }: ConversationParams, partner?: Partner): void {
  const { pop } = messengerNavigation.useRouter();
  const layer = use(OverlayViewContext);
  const closeLayer = initialView ? layer?.close : undefined;
  const nick = partner && !isTolvar(partner) ? partner.nick : undefined;
  messengerNavigation.useConfigureNavBar(
    {
      title: <ConversationTitle conversationId={conversationId} />,
      subtitleAdornment: <ConversationSubtitle conversationId={conversationId} />,
      navIconStyle: closeLayer ? 'close' : 'auto',
      onNavIconPress(event) {
        if (!closeLayer) return;
        event.preventDefault();
        closeLayer();
      },
      iconList: [
        nick && <ReportButton key="report" otherParticipant={{ nick }} />,
        <ConversationOverflowMenu key="menu" conversationId={conversationId} onConversationDeleted={pop} />,
      ],
    },
    [conversationId, nick, closeLayer],
  );
}
