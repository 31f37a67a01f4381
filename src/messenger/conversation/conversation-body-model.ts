/*
 * Holds what an open conversation needs beyond its messages: the lightbox, the jump badge, and
 * whether something was sent. It joins state of its own, which ends with the model, with the
 * conversation state from the service, which can outlive it. Creating the model already has
 * effects, since it reports the conversation as opened.
 */
import { action, computed, observable, observableRef } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { ReadSystemService } from '../receiving/read-system-service.ts';
import { $ConversationStore, $MessengerConversationService, $ReadSystemService } from '../service-ids.ts';
import type { ClientConversationState } from '../state/client-conversation-state.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';
import type { LightboxSource } from './lightbox/lightbox-source.ts';

type BadgeState = 'unread' | 'scroll-from-bottom' | 'none';

/** The state of an open conversation. */
export class ConversationBodyModel {
  /**
   * Must list the same things in the same order as the constructor's parameters.
   */
  static readonly inject = [props, $MessengerConversationService, $ReadSystemService, $ConversationStore] as const;

  readonly conversationState: ClientConversationState;

  /** True if the member has written since the conversation was opened. */
  @observable accessor wasMessageSentRecently = false;
  @observableRef private accessor _lightBoxSource: LightboxSource | undefined;

  constructor(
    { conversation }: { readonly conversation: { readonly id: string } },
    conversations: MessengerConversationService,
    reads: ReadSystemService,
    private readonly store: ConversationStore,
  ) {
    // The id is read just once, so a model stays with one conversation for its whole life.
    this.conversationState = conversations.getOrCreateClientConversationState(conversation.id);
    this.conversationState.sendingMessagesState.markAllAsUnread();
    reads.handleConversationOpened(conversation.id);
  }

  /**
   * Unread messages win over the scroll position: at the bottom with an unseen message, the result
   * is still 'unread'.
   */
  @computed get badgeState(): BadgeState {
    if (!this.conversationState.hasSeenUnreadMessage) return 'unread';
    return this.conversationState.scrolledToBottom ? 'none' : 'scroll-from-bottom';
  }

  /** True if the conversation has no messages, as far as is known. */
  @computed get hasNoMessages(): boolean {
    const { conversationId } = this.conversationState;
    const { list } = this.store.historyOf(conversationId);
    // A loaded history decides by its length. Before that, the conversation's latest message
    // stands in for it, and an unknown conversation counts as empty.
    return list ? list.messages.length === 0 : !this.store.conversationOf(conversationId)?.latestConversationMessage;
  }

  /** A chosen picture that isn't sent yet is stored outside the screen, so that it remains when a tablet is turned. */
  get lightBoxSource(): LightboxSource | undefined {
    return this._lightBoxSource ?? this.conversationState.chosenImage;
  }

  /**
   * Looks at the model's own field alone, because setLightBoxSource puts just uploads into
   * chosenImage.
   */
  get isSnapOpen(): boolean {
    return this._lightBoxSource?.type === 'snap';
  }

  /**
   * Fills one of the two places and clears the other, so an old source can't show through. Called
   * without a source, it clears both and the lightbox closes.
   */
  readonly setLightBoxSource = action('Set the lightbox source', (source?: LightboxSource) => {
    const isUpload = source?.type === 'upload';
    this.conversationState.chosenImage = isUpload ? source : undefined;
    this._lightBoxSource = isUpload ? undefined : source;
  });

  /**
   * Nothing in the model sets the flag back to false.
   */
  readonly handleMessageSent = action('Handle a sent message', () => {
    this.wasMessageSentRecently = true;
  });

  /**
   * Searches the loaded history only. An id that isn't in it leaves the current quote unchanged.
   */
  readonly quote = (messageId: string) => {
    const { messages = [] } = this.store.historyOf(this.conversationState.conversationId).list ?? {};
    const message = messages.find(({ id }) => id === messageId);
    if (message) this.conversationState.setSelectedMessageToQuote(message);
  };
}
