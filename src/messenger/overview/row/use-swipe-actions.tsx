/*
 * Builds the swipe actions of a conversation row from its visibility and read state. Every action
 * reports back through done, whose argument tells whether the row slides back. Restoring,
 * archiving and deleting wait for the messenger service first, while the two read marks report at
 * once.
 */
import type { ComponentType } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { SwipeAction } from '#ui/gestures/swipeable-row.tsx';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconTrash, IconUndo } from '#ui/icons/icons.ts';
import { IconArchive, IconRead, IconUnread } from '#ui/icons/messenger-icons.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Conversation } from '../../cache/records.ts';
import { $MessengerService, $ReadSystemService } from '../../service-ids.ts';

const texts = defineTexts({
  archive: { id: 'messenger.overview.swipe.archive', de: 'Archivieren', en: 'Archive' },
  read: { id: 'messenger.overview.swipe.read', de: 'Gelesen', en: 'Read' },
  unread: { id: 'messenger.overview.swipe.unread', de: 'Ungelesen', en: 'Unread' },
  remove: { id: 'messenger.overview.swipe.remove', de: 'Entfernen', en: 'Remove' },
  restore: { id: 'messenger.overview.swipe.restore', de: 'Wiederherstellen', en: 'Restore' },
});

/**
 * Returns a component rather than an element, so the row can render the icon and its label when it
 * needs them.
 */
function drawAction(Icon: ComponentType<IconProps>, text: MessageDescriptor) {
  return () => (
    <FlexCol className="content-is-dark" placeItems="center" gap="tiny">
      <Icon size="large" active />
      <Text type="tiny" bold>
        <FormattedMessage id={text} />
      </Text>
    </FlexCol>
  );
}

/**
 * Returns the actions revealed by swiping a row. If an action removes the row from the list, it only slides back after
 * a failure.
 */
export function useSwipeActions({ id, visibility, readState }: Conversation) {
  const messenger = useService($MessengerService);
  const reads = useService($ReadSystemService);
  // Turns a service call into an action for a row that is about to leave the list. The call's
  // result is inverted: true for success gives done(false), so the row stays open until it
  // disappears, and false gives done(true), which slides it back.
  const leave =
    (act: (id: string) => Promise<boolean>): SwipeAction['onAction'] =>
    async done =>
      done(!(await act(id)));

  const restore: SwipeAction = {
    component: drawAction(IconUndo, texts.restore),
    backgroundColor: 'teal-500',
    onAction: leave(conversationId => messenger.restoreConversation(conversationId)),
  };
  const markRead: SwipeAction = {
    component: drawAction(IconUnread, texts.read),
    backgroundColor: 'accent',
    // The row stays in the list, so it slides back at once without waiting for an answer. The
    // service takes a list of ids, hence the array around the single one.
    onAction: done => {
      reads.markConversationsAsRead([id]);
      done(true);
    },
  };
  const markUnread: SwipeAction = {
    component: drawAction(IconRead, texts.unread),
    backgroundColor: 'accent',
    onAction: done => {
      reads.markConversationAsUnread(id);
      done(true);
    },
  };
  const remove: SwipeAction = {
    component: drawAction(IconTrash, texts.remove),
    backgroundColor: 'red-500',
    onAction: leave(conversationId => messenger.deleteConversation(conversationId)),
  };
  const archive: SwipeAction = {
    component: drawAction(IconArchive, texts.archive),
    backgroundColor: 'orange-500',
    onAction: leave(conversationId => messenger.archiveConversation(conversationId)),
  };

  const mark = readState.markedAsUnread ? markRead : markUnread;
  // An archived conversation gets restore on the left instead of a read mark, and no archive
  // action. A visible one gets a read mark and archive. For any other visibility the mark remains
  // and the secondary action is left out. Remove is offered in each case.
  return {
    leftAction: visibility === 'ARCHIVED' ? restore : mark,
    rightActionPrimary: remove,
    rightActionSecondary: visibility === 'VISIBLE' ? archive : undefined,
  };
}
