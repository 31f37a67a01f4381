import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { Box } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import type { Partner } from '../cache/use-partner.ts';
import { messengerNavigation } from '../screens/messenger-router.ts';

const ConversationMentorStatusBar = createLazyServiceComponent({
  service: $MentorService,
  selector: ({ ConversationMentorStatusBar }) => ConversationMentorStatusBar,
});

/** The mentor's progress, shown above a conversation with a newcomer. */
export function ConversationMentorBar({ partner, hasNoMessages }: { partner: Partner; hasNoMessages: boolean }) {
  const navigate = messengerNavigation.useNavigate();
  if (!partner.menteeStatus || partner.menteeStatus === 'None') return null;
  return (
    <Box position="absolute" insetX={0} top={0} zIndex={ZIndexLayer.BELOW_TITLE_BAR}>
      <ConversationMentorStatusBar
        hasNoMessagesInConversation={hasNoMessages}
        onPress={() => navigate('mentorsystem-rewards')}
      />
    </Box>
  );
}
