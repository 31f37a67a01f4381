import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { nicknameChangeReactionSmileys } from '#connection/operations/messenger.ts';
import { useService } from '#core/container/container-context.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextSuggestionChip, SuggestionBar } from '#ui/overlays/suggestion-bar.tsx';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { $SendMessageService } from '../../service-ids.ts';
import { SmileyChip } from './smiley-chip.tsx';
import type { SuggestionBarProps } from './suggestion-bar-props.ts';

/** Smileys that congratulate the partner on a new nick. */
export function CongratulateReactions({ conversationId, close, onMessageSent, onHeightChange }: SuggestionBarProps) {
  const { data: reactions = [] } = useGraphQlQuery(nicknameChangeReactionSmileys, { conversationId });
  const sending = useService($SendMessageService);
  const logEvent = useConversationEventLogger();
  if (reactions.length === 0) return null;

  const react = (send: () => Promise<unknown>, label: string) =>
    runOnce(`congratulate in ${conversationId}`, async () => {
      await send();
      logEvent(`NicknameChange_ReactedWith_${label}`);
      close();
      onMessageSent();
    });
  return (
    <SuggestionBar onClickOutside={close} onCloseSuggestions={close} onHeightChange={onHeightChange}>
      {reactions.map(reaction => {
        if (reaction.__typename === 'NicknameChangeReactionSmiley') {
          const { smiley } = reaction;
          const send = () => sending.sendNicknameChangeSmileyReaction(conversationId, smiley);
          return <SmileyChip key={smiley.id} smiley={smiley} onPress={() => react(send, smiley.textRepresentation)} />;
        }
        if (reaction.__typename !== 'NicknameChangeReactionText') return null;
        const { text, formattedText } = reaction;
        return (
          <FormattedTextSuggestionChip
            key={text}
            formattedText={FormattedText.read(formattedText)}
            onPress={() => react(() => sending.sendMessage(conversationId, text), text)}
          />
        );
      })}
    </SuggestionBar>
  );
}
