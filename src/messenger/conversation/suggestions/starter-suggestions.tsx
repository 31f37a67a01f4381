import { useEffect } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { conversationStarterSuggestions } from '#connection/operations/messenger.ts';
import { useService } from '#core/container/container-context.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextSuggestionChip, SuggestionBar } from '#ui/overlays/suggestion-bar.tsx';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { $SendMessageService } from '../../service-ids.ts';
import { SmileyChip } from './smiley-chip.tsx';
import type { SuggestionBarProps } from './suggestion-bar-props.ts';

/** The analytics event when the suggestions are shown, by the type of the first one. */
const shownEvents: Readonly<Record<string, string | undefined>> = {
  ConversationStarterSuggestionText: 'MentorMessageSuggestion_Shown',
  ConversationStarterSuggestionSmiley: 'SmileyMessageSuggestion_Shown',
};

/** Suggestions for the first message to a new partner. */
export function StarterSuggestions({
  conversationId,
  onMessageSent,
  onHeightChange,
}: Omit<SuggestionBarProps, 'close'>) {
  const { data: suggestions = [] } = useGraphQlQuery(conversationStarterSuggestions, { conversationId });
  const sending = useService($SendMessageService);
  const logEvent = useConversationEventLogger();
  const shownEvent = suggestions[0] && shownEvents[suggestions[0].__typename];
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once for each answer
  useEffect(() => {
    if (shownEvent) logEvent(shownEvent);
  }, [shownEvent]);
  if (suggestions.length === 0) return null;

  const sendText = async (text: string) => {
    await sending.sendMessage(conversationId, text);
    logEvent(`MentorMessageSuggestion_${text}Clicked`);
    onMessageSent();
  };
  return (
    <SuggestionBar onHeightChange={onHeightChange}>
      {suggestions.map(suggestion => {
        if (suggestion.__typename === 'ConversationStarterSuggestionText') {
          const { text, formattedText } = suggestion;
          return (
            <FormattedTextSuggestionChip
              key={text}
              formattedText={FormattedText.read(formattedText)}
              onPress={() => sendText(text)}
            />
          );
        }
        if (suggestion.__typename !== 'ConversationStarterSuggestionSmiley') return null;
        const { smiley } = suggestion;
        const send = async () => {
          logEvent(`SmileyMessageSuggestion_Clicked${smiley.textRepresentation}`);
          await sending.sendConversationStarterSmiley(conversationId, smiley);
          onMessageSent();
        };
        return <SmileyChip key={smiley.id} smiley={smiley} onPress={send} />;
      })}
    </SuggestionBar>
  );
}
