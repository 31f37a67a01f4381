/*
 * Merges two sources that load independently: the list held by the base class and the partners
 * from the messenger's conversations. The constructor starts loading the messenger, and its state
 * and its conversations are both read from the single `messenger` field. Until that field holds an
 * object, `contacts` consists of the base class's list alone.
 */
import { computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { AnswerState } from '#connection/client/keep-current.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { onlyRecords, uniqueBy } from '#core/foundation/lists.ts';
import type { $MessengerListService, ListedConversation } from '#messenger/service-ids.ts';
import type { Contact } from './contact.ts';
import { ContactTabList, joinAnswers } from './contact-tab-list.ts';

type MessengerList = Pick<
  ServiceOf<typeof $MessengerListService>,
  'unarchivedConversations' | 'messengerOverviewQuery'
>;

/** The service's list of latest contacts, followed by the partners of the member's conversations. */
export class LatestContactsTabList extends ContactTabList {
  /**
   * A string means that there is no messenger to read from, and doubles as the answer state of the
   * conversations.
   */
  @observableRef private accessor messenger: MessengerList | 'loading' | 'failed' = 'loading';

  constructor(
    connection: AuthenticatedClientService,
    onlineStatus: UserOnlineStatusService,
    /** Called on demand, because the messenger itself depends on the contacts. */
    private readonly loadMessenger: () => Promise<MessengerList>,
  ) {
    super(connection, onlineStatus, 'latest');
    this.loadConversations();
  }

  override get answer(): AnswerState {
    return joinAnswers([super.answer, this.conversationsAnswer]);
  }

  /**
   * Conversations that failed count as loaded, so they don't hold back the listed contacts.
   */
  override get loaded(): boolean {
    return super.loaded && this.conversationsAnswer !== 'loading';
  }

  /**
   * Listed ids 1 and 2 with partners 2 and 3 give the contacts 1, 2 and 3.
   */
  @computed override get contacts(): readonly Contact[] {
    const conversations = typeof this.messenger === 'object' ? this.messenger.unarchivedConversations : [];
    return uniqueBy([...this.listed, ...conversations.flatMap(shownPartners)], ({ id }) => id);
  }

  /**
   * The conversations aren't awaited, so the returned promise covers only the base class's
   * refetch.
   */
  override async refetch(): Promise<void> {
    if (this.conversationsAnswer === 'failed') this.loadConversations();
    await super.refetch();
  }

  private get conversationsAnswer(): AnswerState {
    if (typeof this.messenger === 'string') return this.messenger;
    const { fetchStatus } = this.messenger.messengerOverviewQuery;
    if (fetchStatus === 'error') return 'failed';
    return fetchStatus === 'initiallyFetching' ? 'loading' : 'known';
  }

  /**
   * A messenger that is already there is kept, and only its query is asked again. Otherwise the
   * messenger itself is loaded, as on the first call from the constructor.
   */
  private async loadConversations(): Promise<void> {
    if (typeof this.messenger === 'object') {
      this.messenger.messengerOverviewQuery.fetchMoreConversations();
      return;
    }
    this.setMessenger('loading');
    this.setMessenger(await this.loadMessenger().catch(() => 'failed')); // the error has already been reported
  }

  /**
   * Wrapped in an action because the second call comes after an `await`, where no action is
   * running any more.
   */
  private setMessenger(messenger: typeof this.messenger): void {
    runNamedAction('Set the messenger of the latest contacts', () => {
      this.messenger = messenger;
    });
  }
}

/** Leaves out conversations that were deleted, and members who are ignored or blocked. */
function shownPartners({ visibility, otherParticipants }: ListedConversation): readonly Contact[] {
  // One ignored or blocked partner hides the whole conversation, so a group of three with one such
  // member adds nobody.
  const partners = onlyRecords(otherParticipants);
  const isShown = visibility === 'VISIBLE' && partners.every(({ ignoreState }) => ignoreState === 'NONE');
  return isShown ? partners : [];
}
