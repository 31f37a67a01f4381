/*
 * Draws the title of a section as a level 2 heading in a centred box of the given width.
 */
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';

export function SmileySectionHeader({ text, width }: { text: string; width: number | undefined }) {
  return (
    <Flex width={width} mx="auto" mb="tiny">
      <Text type="tiny" state="tertiary" bold heading={2}>
        {text}
      </Text>
    </Flex>
  );
}
