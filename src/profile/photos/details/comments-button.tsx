/*
 * Draws a floating button in the lower right corner of its container, with the number of comments
 * on a badge that juts out over the button's upper corner.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextBadge } from '#ui/controls/badges.tsx';
import { FAB } from '#ui/controls/fab.tsx';
import { IconComments } from '#ui/icons/profile-icons.ts';
import { Flex } from '#ui/layout/box.tsx';

const texts = defineTexts({
  show: { id: 'album.details.comments.show', de: 'Kommentare anzeigen', en: 'Show the comments' },
});

interface CommentsButtonProps {
  /** Nothing until they have come. */
  count: number | undefined;
  onPress: () => void;
}

export function CommentsButton({ count, onPress }: CommentsButtonProps) {
  const i18n = useService($I18n);
  // Zero is a known count and gets a badge with "0". Only undefined leaves the badge out, so the
  // check must not become a plain truthiness test.
  return (
    <FAB onPress={onPress} ariaLabel={i18n.format(texts.show)} position="absolute" right={16} bottom={24}>
      <FAB.Icon icon={IconComments} />
      {count !== undefined && (
        <Flex position="absolute" top={-4} right={-4}>
          <TextBadge text={String(count)} colorPreset="accent" />
        </Flex>
      )}
    </FAB>
  );
}
