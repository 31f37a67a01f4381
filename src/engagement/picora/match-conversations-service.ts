import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $MessengerOverviewService, $MessengerService } from '#messenger/service-ids.ts';
import type { MatchesService } from './matches-service.ts';
import { $MatchesService } from './service-ids.ts';

/** Marks matches as known when the member writes to them, and leaves their conversations when they are removed. */
export class MatchConversationsService {
  static readonly inject = [$MatchesService, $UserService, $MessengerService, $MessengerOverviewService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    matches: MatchesService,
    users: UserService,
    messenger: ServiceOf<typeof $MessengerService>,
    overview: ServiceOf<typeof $MessengerOverviewService>,
  ) {
    this.dispose.track([
      messenger.onNewMessage.sub(({ conversation, conversationMessage }) => {
        if (!users.isCurrentUser(conversationMessage.sender.id)) return;
        for (const { id } of conversation.otherParticipants) matches.markMatchAsNotNew(id);
      }),
      matches.onMatchRemoved.sub(({ user, matchedAt }) => {
        if (user.conversationId) overview.leaveConversation(user.conversationId, Number(matchedAt));
      }),
    ]);
  }
}
