/*
 * Renders a small lock and one line of text, and takes no props.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { IconLock } from '#ui/icons/messenger-icons.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

/**
 * Kept here once, so that the cards with this footer share the same wording and translation.
 */
const texts = defineTexts({
  onlyForYou: {
    id: 'conversation.message-footer.only-for-you',
    de: 'Diese Nachricht kannst nur du sehen.',
    en: 'Only you can see this message.',
  },
});

/** Shown below everything in a conversation that the partner can't see. */
export function OnlyForYouFooter() {
  // Cards place it below their own frame or text, as the last child of the outer column, whose gap
  // sets the distance.
  return (
    <Flex justifyContent="center" alignItems="center" gap="tiny">
      <IconLock size="minor" />
      <Text type="tiny" state="tertiary">
        <FormattedMessage id={texts.onlyForYou} />
      </Text>
    </Flex>
  );
}
