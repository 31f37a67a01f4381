import { computed } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { onlyRecords, uniqueBy } from '#core/foundation/lists.ts';
import { LateService } from '#core/modules/late-service.ts';
import type { ListedConversation } from '#messenger/service-ids.ts';
import type { Contact } from './contact.ts';
import { ContactTabList } from './contact-tab-list.ts';

interface Conversations {
  readonly unarchivedConversations: readonly ListedConversation[];
}

/** The service's list of latest contacts, followed by the partners of the member's conversations. */
export class LatestContactsTabList extends ContactTabList {
  /** Loaded on demand, because the messenger itself depends on the contacts. */
  private readonly messenger: LateService<Conversations>;

  constructor(
    connection: AuthenticatedClientService,
    onlineStatus: UserOnlineStatusService,
    loadMessenger: () => Promise<Conversations>,
  ) {
    super(connection, onlineStatus, 'latest');
    this.messenger = new LateService(loadMessenger);
  }

  @computed override get contacts(): readonly Contact[] {
    const partners = (this.messenger.service?.unarchivedConversations ?? []).flatMap(shownPartners);
    return uniqueBy([...this.listed, ...partners], ({ id }) => id);
  }
}

/** Leaves out conversations that were deleted, and members who are ignored or blocked. */
function shownPartners({ visibility, otherParticipants }: ListedConversation): readonly Contact[] {
  const partners = onlyRecords(otherParticipants);
  const isShown = visibility === 'VISIBLE' && partners.every(({ ignoreState }) => ignoreState === 'NONE');
  return isShown ? partners : [];
}
