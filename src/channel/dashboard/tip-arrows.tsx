/*
 * Draws the two highlighted arrows that end a tip card.
 */
import { Text } from '#ui/text/text.tsx';

export const TipArrows = () => (
  <Text type="body2" state="highlighted">
    ❯❯
  </Text>
);
