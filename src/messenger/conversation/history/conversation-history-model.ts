import { computed } from 'mobx';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { ConversationStore } from '../../cache/conversation-store.ts';
import { $ConversationStore, $MessengerConversationService } from '../../service-ids.ts';
import type { ClientConversationState } from '../../state/client-conversation-state.ts';
import type { MessengerConversationService } from '../../state/messenger-conversation-service.ts';
import { createDayLabels } from './day-labels.ts';
import type { HistoryItem } from './history-items.ts';
import { MessageItems } from './message-items.ts';
import { Today } from './today.ts';

export interface ConversationHistoryProps {
  readonly conversationId: string;
  readonly scrollToMessageId?: string;
  readonly initialLoading: boolean;
}

/** Knows what stands in a conversation, and where it begins. */
export class ConversationHistoryModel {
  static readonly inject = [props, $ConversationStore, $MessengerConversationService, $UserService, $I18n] as const;

  readonly dispose = Disposable.fn();
  readonly state: ClientConversationState;

  private readonly today = this.dispose.track(new Today());
  private readonly messageItems = new MessageItems();
  private readonly history;

  constructor(
    private readonly props: ConversationHistoryProps,
    store: ConversationStore,
    conversations: MessengerConversationService,
    private readonly users: UserService,
    private readonly i18n: I18n,
  ) {
    this.history = store.historyOf(props.conversationId);
    this.state = conversations.getOrCreateClientConversationState(props.conversationId);
  }

  @computed get conversationItems(): readonly HistoryItem[] {
    const activeUserId = this.users.currentUser?.id;
    if (!activeUserId) return [];
    return this.messageItems.build({
      messages: this.history.list?.messages ?? [],
      sendingMessages: this.state.sendingMessages,
      lastReadId: this.state.messageIdBeforeUnreadDivider,
      activeUserId,
      keyOf: message => this.history.keyOf(message),
      dayLabelOf: this.dayLabels,
    });
  }

  /** Where a newly opened conversation begins: at the message that was chosen, or at the first unread one. */
  get initialKey(): string | undefined {
    const { scrollToMessageId } = this.props;
    if (scrollToMessageId) return scrollToMessageId;
    return this.state.messageIdBeforeUnreadDivider && 'unread-divider';
  }

  @computed private get dayLabels(): (time: number) => string {
    // read, so that "today" is right again after midnight
    return this.today.start ? createDayLabels(this.i18n) : () => '';
  }
}
