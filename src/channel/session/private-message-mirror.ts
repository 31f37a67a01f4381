import type { ServiceOf } from '#core/container/service-id.ts';
import type { Disposable } from '#core/foundation/disposable.ts';
import { type $MessengerService, messengerViewId } from '#messenger/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { clientMessengerMessageType } from './channel-message.ts';
import type { ChannelModel } from './channel-model.ts';

/** Notices of the messenger itself. In the middle of a chat they would only disturb. */
const unmirroredContents: readonly string[] = [
  'ConversationMentorAchievedMessageContent',
  'ConversationPrivateSystemMessageContent',
  'ConversationBirthdayMessageContent',
  'ConversationNicknameChangeMessageContent',
];

/** Shows private messages in the channel, too, while the member doesn't see the messenger. */
export function mirrorPrivateMessages(
  messenger: ServiceOf<typeof $MessengerService>,
  views: ViewService,
  getChannel: () => ChannelModel | undefined,
): Disposable {
  return messenger.onNewMessage.sub(({ conversationMessage: message, conversation }) => {
    const channel = getChannel();
    if (!channel || views.isViewVisible(messengerViewId)) return;
    if (unmirroredContents.includes(message.content.__typename)) return;
    const mirrored = { __typename: clientMessengerMessageType, id: message.id, message, conversation } as const;
    channel.addMessage(mirrored);
    channel.addBotMessage(mirrored);
  });
}
