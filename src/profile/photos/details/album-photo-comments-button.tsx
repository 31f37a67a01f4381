/*
 * Draws a floating button over the photo that opens the comments and carries their number as a
 * badge.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { FAB } from '#ui/controls/fab.tsx';
import { IconComments } from '#ui/icons/profile-icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import './album-photo-comments-button.css';

const texts = defineTexts({
  show: { id: 'album.details.comments.show', de: 'Kommentare anzeigen', en: 'Show the comments' },
});

interface AlbumPhotoCommentsButtonProps {
  /** Undefined until the comments are loaded. */
  count: number | undefined;
  onPress: () => void;
}

/** Opens the comments. Shows their number. */
export function AlbumPhotoCommentsButton({ count, onPress }: AlbumPhotoCommentsButtonProps) {
  const i18n = useService($I18n);
  // The badge is left out while the count is undefined, but a loaded count of 0 is shown, which is
  // why the check isn't for a truthy value. Up to 99 the number uses the larger text type. From
  // 100 on it switches to the tiny one, as three digits need more room.
  return (
    <FAB
      onPress={onPress}
      ariaLabel={i18n.format(texts.show)}
      className="Mur-Pressable PhotoCommentsButton"
      position="absolute"
      right={16}
      bottom={24}
    >
      <FAB.Icon icon={IconComments} />
      {count !== undefined && (
        <Flex className="count">
          <Text type={count < 100 ? 'body1' : 'tiny'} state="highlighted" bold>
            {count}
          </Text>
        </Flex>
      )}
    </FAB>
  );
}
