import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { createMessageRow } from '#ui/chat/message-row.tsx';
import { Box } from '#ui/layout/box.tsx';

interface PictureProps {
  senderId: string;
  onImageClick?: () => void;
}

/** A message with its sender's profile picture. */
export const MessengerBubbleRow = createMessageRow<PictureProps>(({ senderId, onImageClick }) => (
  // Only for pointers. With the keyboard, the profile can be opened from the title.
  <Box cursor={onImageClick && 'pointer'} onPress={onImageClick}>
    <UserImage userId={senderId} type={UserImageType.CHAT} shadow />
  </Box>
));
