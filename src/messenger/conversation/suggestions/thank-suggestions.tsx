import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useSendMurvel } from '#shell/commands/use-send-murvel.ts';
import { Flex } from '#ui/layout/box.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { SuggestionBar, SuggestionChip } from '#ui/overlays/suggestion-bar.tsx';
import { Text } from '#ui/text/text.tsx';
import { useConversationEventLogger } from '../../conversation-events.ts';
import type { ReactionSmiley } from '../../sending/send-message-service.ts';
import { $SendMessageService } from '../../service-ids.ts';
import { SmileyChip } from './smiley-chip.tsx';
import type { SuggestionBarProps } from './suggestion-bar-props.ts';

const texts = defineTexts({ murvel: { id: 'messenger.thank-suggestions.murvel', de: 'murveln', en: 'murveln' } });

interface ThankSuggestionsProps extends SuggestionBarProps {
  /** The message with the comment on the member's photo. */
  messageId: string;
  otherParticipantNick: string;
}

/** Suggestions that say thanks for a comment on a photo. */
export const ThankSuggestions = namedObserver<ThankSuggestionsProps>('ThankSuggestions', props => {
  const { conversationId, messageId, otherParticipantNick, close, onMessageSent, onHeightChange } = props;
  const i18n = useService($I18n);
  const sending = useService($SendMessageService);
  const logEvent = useConversationEventLogger();
  const sendMurvel = useSendMurvel(label => logEvent(`PhotocommentMessages_ReactedWithMurvel_${label}`));
  const { reactionSmileys } = sending;
  if (reactionSmileys.length === 0) return null;

  const thankWithMurvel = () => {
    logEvent('PhotocommentMessages_ReactedWithMurvel');
    close();
    sendMurvel(otherParticipantNick);
  };
  const thankWith = async (smiley: ReactionSmiley) => {
    close();
    logEvent(`PhotocommentMessages_ReactedWith${smiley.textRepresentation}`);
    await sending.sendSmileyReaction(conversationId, messageId, smiley);
    onMessageSent();
  };
  return (
    <SuggestionBar onClickOutside={close} onCloseSuggestions={close} onHeightChange={onHeightChange}>
      <SuggestionChip onPress={thankWithMurvel}>
        <Flex alignItems="center" gap="tiny">
          <MurvelIcon />
          <Text bold>{i18n.format(texts.murvel)}</Text>
        </Flex>
      </SuggestionChip>
      {reactionSmileys.map(smiley => (
        <SmileyChip key={smiley.id} smiley={smiley} onPress={() => thankWith(smiley)} />
      ))}
    </SuggestionBar>
  );
});
