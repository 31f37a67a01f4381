/*
 * Shows the partner's old and new nick, with three things to press: the upper row opens the
 * profile, the icon opens a help page, and the lower row starts a congratulation. Congratulating
 * sends nothing by itself. It selects this message in the shared state of the conversation, and
 * ConversationBody reacts by showing suggestions. The log events for showing, opening the profile
 * and congratulating are separate.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { $I18n } from '#core/service-ids.ts';
import { serverOrigins } from '#shared/deployment.ts';
import { useOpenApp } from '#shell/commands/use-open-app.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { IconInfoOutline } from '#ui/icons/channel-icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { useLogOnce } from '../../content/photo-comment/use-log-once.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { $MessengerConversationService } from '../../service-ids.ts';
import { SuggestionsType } from '../../state/suggestions-type.ts';
import { useConversationContext } from '../conversation-context.ts';
import { useOpenProfile } from '../use-open-profile.ts';
import { OnlyForYouFooter } from './only-for-you-footer.tsx';

const texts = defineTexts({
  before: { id: 'conversation.message.nickswitch', de: '{nick} heißt jetzt', en: '{nick} is now called' },
  congratulate: { id: 'conversation.message.nickswitch.button', de: 'Gratulieren', en: 'Congratulate' },
  help: { id: 'conversation.message.nickswitch.help', de: 'Hilfe zur Umbenennung', en: 'Help about new nicknames' },
});

/**
 * The page in the German web origin is used when the build sets no variable of this name. The
 * address is handed to the /helpcenter command as its argument.
 */
const { VITE_HELP_NICKNAME = `${serverOrigins.DE.web}/hilfe/nickname-aendern` } = import.meta.env;

interface NickChangeCardProps {
  /**
   * The author of the message; decides whose picture and profile are shown.
   */
  senderId: string;
  /**
   * Becomes the selected message when the member congratulates.
   */
  messageId: string;
  oldNick: string;
  newNick: string;
}

/** Announces the partner's new nick, and offers to congratulate. */
export function NickChangeCard({ senderId, messageId, oldNick, newNick }: NickChangeCardProps) {
  useLogOnce('SystemMessages_NickSwitchMessageShown');
  const i18n = useService($I18n);
  const logEvent = useConversationEventLogger();
  const openProfile = useOpenProfile();
  const openApp = useOpenApp();
  // The hook returns the handler; nothing is selected until it is pressed.
  const congratulate = useCongratulateNickChange(messageId);
  const showSender = () => {
    logEvent('SystemMessages_NickSwitchMessageOpenProfile');
    // Built from the message, not from the partner in the context, so the profile opens with the
    // same new nick that the card shows.
    openProfile({ id: senderId, nick: newNick });
  };
  // The help icon is a sibling of the pressable row, not a child, so pressing it doesn't also open
  // the profile; the row's wide right padding keeps the nick from running under it. The zero
  // minimum width lets the nicks shrink and be cut to one line instead of widening the card. The
  // 36 px margin equals the one ConfettiHeaderCard makes for its circle, though this card has no
  // circle.
  return (
    <FlexCol alignItems="center" mt="small" gap="minor">
      <FlexCol
        position="relative"
        width={288}
        maxWidth="full"
        mt={36}
        bg="contentLightBg"
        borderRadius="large"
        shadow="Shadow2"
        overflow="hidden"
      >
        <Flex
          {...getPressableProps({ pointerCallback: showSender })}
          p="base"
          pr="xxlarge"
          gap="minor"
          alignItems="center"
        >
          <UserImage userId={senderId} type={UserImageType.CHAT} />
          <FlexCol minWidth={0}>
            <Text type="tiny" state="tertiary" numberOfLines={1}>
              <FormattedMessage id={texts.before} values={{ nick: oldNick }} />
            </Text>
            <Text bold numberOfLines={1}>
              {newNick}
            </Text>
          </FlexCol>
        </Flex>
        <Box position="absolute" top={4} right={4}>
          <IconInfoOutline
            size="large"
            ariaLabel={i18n.format(texts.help)}
            onPress={() => openApp(`/helpcenter ${VITE_HELP_NICKNAME}`)}
          />
        </Box>
        <LineDivider />
        <Flex
          {...getPressableProps({ pointerCallback: congratulate })}
          className="Mur-Pressable Mur-Quiet"
          p="minor"
          justifyContent="center"
        >
          <Text bold state="tertiary">
            <FormattedMessage id={texts.congratulate} />
          </Text>
        </Flex>
      </FlexCol>
      <OnlyForYouFooter />
    </FlexCol>
  );
}

/**
 * Returns a handler that marks the message as the one to suggest reactions for.
 */
function useCongratulateNickChange(messageId: string): () => void {
  const { conversationId } = useConversationContext();
  const conversations = useService($MessengerConversationService);
  const logEvent = useConversationEventLogger();
  return () => {
    logEvent('NickSwitchMessage_CongratulateClicked');
    // ConversationBody's model gets its state from the same service with the same id. Setting the
    // message id there makes selectedMessageIdForSuggestions defined, which is the condition for
    // showing the suggestions panel even when the conversation already has messages. The type asks
    // for congratulations rather than other suggestions.
    conversations
      .getOrCreateClientConversationState(conversationId)
      .setSelectedMessageIdForSuggestions(messageId, SuggestionsType.CongratulateReactions);
  };
}
