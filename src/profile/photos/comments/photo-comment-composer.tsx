/*
 * Fills the area for writing a comment with the input field, a note that commenting isn't
 * possible, or nothing yet. The code of the input is imported only once it is to be shown.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  unavailable: {
    id: 'album.details.sendComment.unavailable',
    de: 'Du kannst hier leider keinen Kommentar schreiben',
    en: "Unfortunately, you can't leave a comment",
  },
});

/** Loaded later, so that the photo doesn't wait for the code of the text editor. */
const PhotoCommentInput = createLateComponent(
  async () => (await import('./photo-comment-input.tsx')).PhotoCommentInput,
);

interface PhotoCommentComposerProps {
  /**
   * Selects the draft that the input restores and saves.
   */
  photoId: string;
  /** Whether the photo's owner accepts comments. Undefined until that is known. */
  canComment: boolean | undefined;
  /**
   * On false, the input puts the unsent text back into the draft.
   */
  onSend: (text: string) => Promise<boolean>;
}

/**
 * The comparison with false matters: undefined passes neither test, so the note doesn't flash up
 * before the answer is known. The minimum height holds the space meanwhile.
 */
export function PhotoCommentComposer({ photoId, canComment, onSend }: PhotoCommentComposerProps) {
  return (
    <FlexCol flexShrink={0} minHeight={57}>
      {canComment && <PhotoCommentInput photoId={photoId} onSend={onSend} />}
      {canComment === false && <PhotoCommentsUnavailable />}
    </FlexCol>
  );
}

function PhotoCommentsUnavailable() {
  const i18n = useService($I18n);
  return (
    <>
      <LineDivider />
      <Flex height={48} placeItems="center">
        <Text type="body2" state="disabled">
          {i18n.format(texts.unavailable)}
        </Text>
      </Flex>
    </>
  );
}
