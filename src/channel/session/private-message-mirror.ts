/*
 * Copies new private messages into the current channel and keeps the copies up to date. One
 * subscription wraps a message and hands the same wrapper to the channel twice; the other finds
 * the wrapper again by its id and replaces its content. The caller owns both subscriptions and has
 * to dispose of them.
 */
import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { Disposable } from '#core/foundation/disposable.ts';
import { type $MessengerService, messengerViewId } from '#messenger/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { clientMessengerMessageType, type MirroredMessage } from './channel-message.ts';
import type { ChannelModel } from './channel-model.ts';

/** Notices of the messenger that aren't shown in the channel. */
const unmirroredContents: readonly string[] = [
  'ConversationMentorAchievedMessageContent',
  'ConversationPrivateSystemMessageContent',
  'ConversationBirthdayMessageContent',
  'ConversationNicknameChangeMessageContent',
];

/** Observable, because a photo comment may be hidden or deleted later. */
class PrivateMessage implements MirroredMessage {
  readonly __typename = clientMessengerMessageType;
  readonly id: string;
  @observableRef accessor message: MirroredMessage['message'];

  constructor(
    message: MirroredMessage['message'],
    readonly conversation: MirroredMessage['conversation'],
  ) {
    this.id = message.id;
    this.message = message;
  }
}

/** Shows new private messages in the channel as well while the messenger isn't visible. */
export function mirrorPrivateMessages(
  messenger: ServiceOf<typeof $MessengerService>,
  views: ViewService,
  getChannel: () => ChannelModel | undefined,
): readonly Disposable[] {
  return [
    messenger.onNewMessage.sub(({ conversationMessage: message, conversation }) => {
      const channel = getChannel();
      // The channel is looked up at each event, so a change of channel after subscribing is
      // respected. Nothing here adds a skipped message later, when the messenger is closed.
      if (!channel || views.isViewVisible(messengerViewId)) return;
      if (unmirroredContents.includes(message.content.__typename)) return;
      const mirrored = new PrivateMessage(message, conversation);
      channel.addMessage(mirrored);
      channel.addBotMessage(mirrored);
    }),
    messenger.onMessageChanged.sub(({ conversationMessage: { id, content } }) => {
      const shown = getChannel()?.getMessages() ?? [];
      const mirrored = shown.find(message => message instanceof PrivateMessage && message.id === id);
      // Without a channel or a match, `mirrored` is undefined and fails this test, too.
      if (!(mirrored instanceof PrivateMessage) || !('__typename' in content)) return;
      runNamedAction('Change a private message in the channel', () => {
        // Replaces the whole object, because only the reference is observed. Assigning to
        // `message.content` wouldn't notify anybody.
        mirrored.message = { ...mirrored.message, content: content as MirroredMessage['message']['content'] };
      });
    }),
  ];
}
