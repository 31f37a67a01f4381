/*
 * Builds the content of a conversation message from an order that may name no more than its type.
 * completeContent picks the function for that type, runs it, and lays the fields of the order over
 * the result.
 */
import { type Content, innermost } from '../areas/conversations.ts';
import { chatText } from '../community/chat-text.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { eveningSky } from '../pictures/evening-sky.ts';

type Kind = Content['__typename'];

/** The type of a message's content and the relevant fields. All others are added automatically. */
export type ContentOrder = { readonly __typename: Kind } & Partial<Omit<Content, 'nestedMessage'>>;

/** Contents that members can send, and that may be rejected. All others are notices of the service. */
const byMembers: readonly Kind[] = [
  'ConversationTextMessageContent',
  'ConversationQuotedMessageContent',
  'ConversationForwardedMessageContent',
  'ConversationImageMessageContent',
  'ConversationSnapMessageContent',
];

export const isByMember = ({ __typename }: ContentOrder) => byMembers.includes(__typename);

/** Adds the fields that the content of this type needs. */
export function completeContent(
  community: Community,
  [sender, receiver]: readonly [Member, Member],
  order: ContentOrder,
  text: string,
): Content {
  const formattedText = chatText(text);
  const { albums, conversations } = community;
  // The latest content that innermost yields in this conversation, or undefined if there is none.
  const nestedMessage = () => conversations.between(sender, receiver).messages.map(innermost).findLast(Boolean);
  // Falls back to the profile photo if the receiver has no album photo.
  const photo = () => albums.photosOf(receiver)[0] ?? albums.profilePhoto(receiver);
  const comment = () => ({ formattedText, albumPhotoId: photo()?.id });
  // Functions instead of values, because some of them store a picture in the community; only the
  // one for the ordered type may run.
  const usual: Partial<Record<Kind, () => Partial<Content>>> = {
    ConversationTextMessageContent: () => ({ formattedText }),
    ConversationQuotedMessageContent: () => ({ formattedText, nestedMessage: nestedMessage() }),
    ConversationForwardedMessageContent: () => ({ nestedMessage: nestedMessage() }),
    ConversationImageMessageContent: () => ({ pictureId: community.photos.add({ scene: 'cat', seed: text }) }),
    ConversationSnapMessageContent() {
      const pictureId = community.photos.add({ type: 'image/png', bytes: eveningSky(), isSnap: true });
      // The key depends on the id, so the picture has to be added first.
      return { pictureId, duration: 10, decryptionKey: community.tokens.snapKeyFor(pictureId) };
    },
    ConversationVisiblePhotoCommentMessageContent: () => ({ ...comment(), commentId: 'comment' }),
    ConversationHiddenPhotoCommentMessageContent: comment,
    ConversationMurvelTransferMessageContent: () => ({ murvelAmount: 20 }),
    ConversationPrivateSystemMessageContent: () => ({ formattedText, collapse: false }),
    ConversationNicknameChangeMessageContent: () => ({ oldNick: `${sender.nick} alt`, newNick: sender.nick }),
  };
  // Fields of the order win: a transfer ordered with murvelAmount 5 replaces the usual 20. A type
  // without an entry above gets just the fields of its order. The function runs even if the order
  // replaces its fields.
  return { ...usual[order.__typename]?.(), ...order };
}
