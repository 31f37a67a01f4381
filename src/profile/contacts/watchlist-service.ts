/*
 * Sends the mutations for the watchlist and reduces their outcomes to a boolean. A failure is
 * shown in a snackbar and, if the caller passes a tracker, reported to it. A full watchlist gets a
 * message of its own, while the other failures go through one shared helper. Callers need the
 * boolean only for their own next step, since the member has already been told.
 */
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { addToWatchlist, removeFromWatchlist } from '#connection/operations/contacts.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';

const texts = defineTexts({
  limitReached: { id: 'watchlist.limitReached.text', de: 'Deine Merkliste ist voll', en: 'Your watchlist is full' },
  limit: {
    id: 'watchlist.limitReached.subtext',
    de: 'Du kannst dir nur {limit} Mitglieder merken.',
    en: 'You can only add {limit} users to your watchlist.',
  },
});

/** Called with the error's name in analytics. The caller adds the category. */
type Track = (item: string) => void;

/** Adds members to the watchlist and removes them. The list itself is updated by events. */
export class WatchlistService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService, $I18n] as const;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {}

  /** Resolves to true on success. Otherwise it shows the reason. */
  async addToWatchlist(userId: string, track?: Track): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(addToWatchlist, { userId });
    // A failed request becomes undefined and so ends in the default branch, together with answers
    // of an unexpected type.
    const answer = result.isOk() ? result.value : undefined;
    switch (answer?.__typename) {
      case 'Success':
        return true;
      case 'WatchlistLimitReachedError': {
        const { limit } = answer;
        track?.('AddToWatchlistLimitReachedError');
        // Not a generic error, because the member can do something about it. The texts are
        // functions, so they are formatted when the snackbar calls them. With a limit of 50, the
        // second one reads "You can only add 50 users to your watchlist."
        this.snackbars.showSnackbar({
          type: 'watchlistLimitReached',
          text: () => this.i18n.format(texts.limitReached),
          subtext: () => this.i18n.format(texts.limit, { limit }),
        });
        return false;
      }
      default:
        return this.fail('AddToWatchlistError', track);
    }
  }

  /** Resolves to true on success. Otherwise it shows an error. */
  async removeFromWatchlist(userId: string, track?: Track): Promise<boolean> {
    const result = await this.connection.currentMv3Client.mutateWithResultPromise(removeFromWatchlist, { userId });
    // A request that went through isn't enough, as its answer can still be of another type than
    // "Success".
    const isRemoved = result.isOk() && result.value.__typename === 'Success';
    return isRemoved || this.fail('RemoveFromWatchlistError', track);
  }

  /**
   * Returns the literal false, so that callers can report, show the error and give their result in
   * one expression. After a successful removal, the "||" skips this call.
   */
  private fail(item: string, track: Track | undefined): false {
    track?.(item);
    this.snackbars.showGenericError();
    return false;
  }
}
