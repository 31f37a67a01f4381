/*
 * Shows one line of advice next to the mentor picture, in one of two wordings. The caller says
 * whether the conversation is still empty, and the nick comes from the conversation context, so
 * the component has to be rendered inside that context.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import mentorPicture from '#ui/pictures/mentor/mentor.svg';
import { Text } from '#ui/text/text.tsx';
import { useConversationContext } from '../conversation-context.ts';

/**
 * Just the second text has a {nick} placeholder. The card passes the nick with both, and the first
 * one leaves it unused.
 */
const texts = defineTexts({
  firstMessage: {
    id: 'conversation.message.mentorsystem-hint.first-message',
    de: 'Schreibe eine Nachricht um deinen ersten Mentorpunkt zu bekommen.',
    en: 'Write a message to get your first mentor point.',
  },
  moreMessages: {
    id: 'conversation.message.mentorsystem-hint.more-messages',
    de: 'Schreibe einige Nachrichten mit {nick} um weitere Punkte zu sammeln.',
    en: 'Write some messages with {nick} to get more points.',
  },
});

/** Tells a mentor how to help the newcomer. */
export function MentorSystemHint({ hasNoMessages }: { hasNoMessages: boolean }) {
  // The nick is repeated below as its own Text element, because bold applies to it alone; the
  // tertiary and italic styles are set again there to match the sentence.
  const { nick } = useConversationContext().partner;
  return (
    <Flex justifyContent="center" alignItems="center" gap="small" px="xlarge" py="small">
      <Image src={mentorPicture} width={20} height={18} />
      <Text state="tertiary" italic textAlign="center">
        <FormattedMessage
          id={hasNoMessages ? texts.firstMessage : texts.moreMessages}
          values={{
            nick: (
              <Text state="tertiary" bold italic>
                {nick}
              </Text>
            ),
          }}
        />
      </Text>
    </Flex>
  );
}
