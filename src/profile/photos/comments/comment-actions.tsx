/*
 * Describes the two actions on a photo comment and decides which of them a viewer gets. The menu
 * and the swiped row both draw from the same list, so its order settles the layout of both.
 */
import type { ComponentType } from 'react';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconTrash } from '#ui/icons/icons.ts';
import { IconReport } from '#ui/icons/report-icon.ts';
import type { Color } from '#ui/theme/color-variable.ts';

const texts = defineTexts({
  remove: { id: 'album.details.comment.delete', de: 'Kommentar entfernen', en: 'Remove comment' },
  report: { id: 'album.details.comment.report', de: 'Kommentar melden', en: 'Report comment' },
  swipeRemove: { id: 'album.details.comments.swipe.remove', de: 'Entfernen', en: 'Remove' },
  swipeReport: { id: 'album.details.comments.swipe.report', de: 'Melden', en: 'Report' },
});

export interface CommentAction {
  /**
   * Tells the code that runs the action what to do, and serves as the key of its menu entry.
   */
  readonly name: 'remove' | 'report';
  readonly icon: ComponentType<IconProps>;
  readonly text: MessageDescriptor;
  readonly swipeText: MessageDescriptor;
  readonly color: Color;
  /** The name in analytics when the action is chosen from the menu. */
  readonly report: string;
}

const remove: CommentAction = {
  name: 'remove',
  icon: IconTrash,
  text: texts.remove,
  swipeText: texts.swipeRemove,
  color: 'red-500',
  report: 'DeleteComment_Clicked',
};
const report: CommentAction = {
  name: 'report',
  icon: IconReport,
  text: texts.report,
  swipeText: texts.swipeReport,
  color: 'orange-500',
  report: 'ReportComment_Clicked',
};

interface CommentRole {
  readonly isOwnComment: boolean;
  readonly canAdministrate: boolean;
  readonly ownsPhoto: boolean;
}

/** Returns the actions in the order of the menu. In a swiped row the first one is the outermost. */
export function listCommentActions({
  isOwnComment,
  canAdministrate,
  ownsPhoto,
}: CommentRole): readonly CommentAction[] {
  // Comes first, so that even an administrator or the photo's owner is offered only removal for a
  // comment of their own.
  if (isOwnComment) return [remove];
  // Comes before the test for ownership: an administrator who also owns the photo gets report
  // first, then remove.
  if (canAdministrate) return [report, remove];
  // The photo's owner has removal first, the reverse of an administrator. Everyone else can only
  // report.
  return ownsPhoto ? [remove, report] : [report];
}
