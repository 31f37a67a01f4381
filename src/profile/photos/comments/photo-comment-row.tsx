/*
 * Lays out one comment: the sender's picture, the nick with the time beside it, and the formatted
 * text below. Whether the sender still has a nick decides both what is shown as the name and
 * whether the picture and nick lead to the profile.
 */
import { useService } from '#core/container/container-context.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { useTimeText } from '#core/i18n/clock.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { formatMessageTimestamp } from '#core/i18n/message-time.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $I18n } from '#core/service-ids.ts';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { $ProfileNavigationService } from '../../service-ids.ts';
import type { PhotoComment } from './use-photo-comments.ts';

/**
 * Takes the place of the nick when the sender has none.
 */
const texts = defineTexts({
  deletedMember: { id: 'album.details.comment.deleted-user', de: 'Gelöschtes Mitglied', en: 'Deleted member' },
});

export function PhotoCommentRow({ comment }: { comment: PhotoComment }) {
  const i18n = useService($I18n);
  const navigation = useService($ProfileNavigationService);
  const { sender, text, timestamp } = comment;
  // The timestamp is converted with Number before it is formatted, and the formatting is passed as
  // a function for useTimeText to call.
  const time = useTimeText(() => formatMessageTimestamp(Number(timestamp), i18n, { showTodayMoreSpecific: true }));
  // An empty or missing nick counts as a deleted member. There is then no handler, so neither
  // picture nor nick reacts to a press, the picture has no pointer cursor, and the replacement
  // name is set in italics.
  const openProfile = sender.nick ? () => navigation.showProfile(sender.id) : undefined;
  return (
    <Flex gap="small" px="small" py="base">
      {/* Only for pointers. With the keyboard, the nick opens the profile. */}
      <Flex cursor={openProfile && 'pointer'} onPress={openProfile} flexShrink={0}>
        <UserImageView
          type={32}
          url={sender.profilePicture?.urlCustomSizeSquare}
          overlayUrls={sender.profilePictureOverlays}
        />
      </Flex>
      <FlexCol flex={1} minWidth={0} gap="tiny">
        <Flex justifyContent="space-between" gap="small">
          <Text type="body2" state="secondary" bold italic={!sender.nick} numberOfLines={1} onPress={openProfile}>
            {sender.nick || i18n.format(texts.deletedMember)}
          </Text>
          <Flex flexShrink={0}>
            <Text type="tiny" state="tertiary">
              {time}
            </Text>
          </Flex>
        </Flex>
        {/* Leaves room for the menu's button, which only appears for a mouse. */}
        <Box pr={isCoarsePointer() ? 'none' : 'base'}>
          <FormattedTextPreview text={FormattedText.read(text)} textProps={{ type: 'body2' }} />
        </Box>
      </FlexCol>
    </Flex>
  );
}
