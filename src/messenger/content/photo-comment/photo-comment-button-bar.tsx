/*
 * Offers the owner of a photo two actions for a comment on it: removing it after a confirmation,
 * and thanking for it. Removing sends a mutation and tells the member only about a failure, while
 * thanking sets the selected message in the conversation's client state. The services are
 * injected, and a press is logged before its action starts.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { deleteAlbumPhotoComment } from '#connection/operations/albums.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { useConfirmDeleteDialog } from '#shell/overlays/confirm-delete-dialog.tsx';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { Box, Flex } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { $MessengerConversationService, $SendMessageService } from '../../service-ids.ts';
import { SuggestionsType } from '../../state/suggestions-type.ts';

const texts = defineTexts({
  remove: { id: 'messenger.photoComment.delete-comment', de: 'löschen', en: 'remove' },
  thank: { id: 'messenger.photoComment.thank-comment', de: 'bedanken', en: 'thank' },
  confirmHeadline: {
    id: 'messenger.photoComment.delete-comment.confirm.headline',
    de: 'Kommentar löschen',
    en: 'Delete comment',
  },
  confirmText: {
    id: 'messenger.photoComment.delete-comment.confirm.text',
    de: 'Möchtest du den Foto-Kommentar wirklich löschen?',
    en: 'Do you really want to delete the comment from your photo?',
  },
});

/**
 * Kept apart from the other props so that `removeComment` asks only for the ids that the mutation
 * needs.
 */
interface CommentIds {
  albumPhotoId: string;
  commentId: string;
}

interface ButtonBarProps extends CommentIds {
  messageId: string;
  conversationId: string;
}

/** Deletes a comment. The message changes with the event that follows. */
async function removeComment(
  { albumPhotoId, commentId }: CommentIds,
  { currentMv3Client }: AuthenticatedClientService,
  snackbars: SnackbarService,
): Promise<void> {
  // The mutation expects the comment's id under a longer name than the props use.
  const variables = { albumPhotoId, albumPhotoCommentId: commentId };
  const result = await currentMv3Client.mutateWithResultPromise(deleteAlbumPhotoComment, variables);
  // `isOk` has to hold before `value` can be read. A reply can also arrive without being a
  // success, so its typename is compared as well. Both kinds of failure end in the same generic
  // snackbar.
  const isDone = result.isOk() && result.value.__typename === 'DeleteAlbumPhotoCommentSuccess';
  if (!isDone) snackbars.showGenericError();
}

/** The actions that the owner of a photo has for a comment. */
export const PhotoCommentButtonBar = createInjectedComponent(
  {
    name: 'PhotoCommentButtonBar',
    inject: {
      i18n: $I18n,
      connection: $AuthenticatedClientService,
      snackbars: $SnackbarService,
      sending: $SendMessageService,
      conversations: $MessengerConversationService,
    },
    props: declareProps<ButtonBarProps>(),
  },
  function PhotoCommentButtonBar({ i18n, connection, snackbars, sending, conversations, ...props }) {
    const logEvent = useConversationEventLogger();
    const confirmDelete = useConfirmDeleteDialog();
    // Only opens the dialog. The deletion waits for `onConfirm`, and separate events tell how many
    // clicks were confirmed and how many were cancelled.
    const remove = () => {
      logEvent('PhotocommentMessages_RemoveClicked');
      confirmDelete({
        headline: i18n.format(texts.confirmHeadline),
        text: i18n.format(texts.confirmText),
        onConfirm() {
          logEvent('PhotocommentMessages_RemoveConfirmed');
          // The promise isn't awaited: `onConfirm` returns at once, and `removeComment` deals with
          // the reply itself. It takes the services as arguments because it's a plain function
          // outside the injected component.
          removeComment(props, connection, snackbars);
        },
        onCancel: () => logEvent('PhotocommentMessages_RemoveNotConfirmed'),
      });
    };
    const thank = () => {
      logEvent('PhotocommentMessages_ReactionsClicked');
      // Sends nothing yet. It marks this message as the one that the suggestions are for, with
      // `ThankSuggestions` as their kind. The conversation's state is created if there is none so
      // far.
      conversations
        .getOrCreateClientConversationState(props.conversationId)
        .setSelectedMessageIdForSuggestions(props.messageId, SuggestionsType.ThankSuggestions);
    };
    // With an empty `reactionSmileys`, the thank button is left out together with the vertical
    // line before it, so that no line stands at the edge of the bar.
    return (
      <>
        <LineDivider />
        <Flex>
          <BarButton text={i18n.format(texts.remove)} onPress={remove} />
          {sending.reactionSmileys.length > 0 && (
            <>
              <Box width={1} bg="hairlineAtom" />
              <BarButton text={i18n.format(texts.thank)} onPress={thank} />
            </>
          )}
        </Flex>
      </>
    );
  },
);

/**
 * `flex={1}` lets the buttons share the bar evenly: two take about half each, and a single one
 * takes the full width.
 */
function BarButton({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Flex
      flex={1}
      className="Mur-Pressable"
      justifyContent="center"
      p="small"
      hoverBg="listHoverAtom"
      {...getPressableProps({ pointerCallback: onPress })}
    >
      <Text bold state="highlighted">
        {text}
      </Text>
    </Flex>
  );
}
