import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $MessengerOverviewService, $MessengerService, type Introduction } from '#messenger/service-ids.ts';
import type { MatchesService } from './matches-service.ts';
import { $MatchesService } from './service-ids.ts';

const texts = defineTexts({
  title: {
    id: 'newContact.title.picoraMatch',
    de: 'Du und {name} seid ein Picora-Match!',
    en: 'You and {name} are a Picora Match!',
  },
});

/**
 * Introduces new matches above their conversations. A match is no longer new once the member has written to them. When
 * a match is removed, their conversation is left.
 */
export class MatchConversationsService implements Introduction {
  static readonly inject = [$MatchesService, $UserService, $MessengerService, $MessengerOverviewService] as const;

  readonly dispose = Disposable.fn();

  readonly title = texts.title;

  constructor(
    private readonly matches: MatchesService,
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

  appliesTo(partnerId: string): boolean {
    return this.matches.isNewMatch(partnerId);
  }
}
