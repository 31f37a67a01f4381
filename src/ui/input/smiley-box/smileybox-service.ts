/*
 * Holds two lists of smiley ids, each filled by a query of its own and replaced as a whole by
 * events. A first query that fails sets its list to an empty one, so loading ends in either case
 * and `loadAgainIfEmpty` can try again later. The lists are observable, so whatever observes the
 * getters follows each replacement.
 */
import { action, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CurrentAnswer, keepCurrent } from '#connection/client/keep-current.ts';
import { allSmileyIds, recentSmileys, smileyboxChanged } from '#connection/operations/smileybox.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { onlyRecords } from '#core/foundation/lists.ts';

/**
 * Sent with the query and applied again to each update, because a pushed list may be longer.
 */
const recentSmileyLimit = 10;

type Smileys = readonly { readonly id: string }[];

/**
 * Shared, so that the getters return the same array on each read before there is an answer.
 */
const noIds: readonly string[] = [];

/** Keeps the ids of the smileys that the member may use, and of those used last. */
export class SmileyboxService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  /** Undefined until the first query has succeeded or failed. */
  @observableRef private accessor all: readonly string[] | undefined;
  @observableRef private accessor recent: readonly string[] | undefined;

  private readonly allAnswer: CurrentAnswer;
  private readonly recentAnswer: CurrentAnswer;

  constructor(connection: AuthenticatedClientService) {
    this.allAnswer = keepCurrent(
      connection,
      allSmileyIds,
      {},
      {
        onAnswer: smileys => this.updateAllSmileys(smileys),
        // Turns undefined into an empty list. Without this, `isLoading` would stay true after a
        // failure.
        onFirstError: error => this.updateAllSmileys(noSmileys(error)),
      },
    );
    this.recentAnswer = keepCurrent(
      connection,
      recentSmileys,
      { limit: recentSmileyLimit },
      {
        onAnswer: smileys => this.updateRecentlyUsedSmileys(smileys),
        onFirstError: error => this.updateRecentlyUsedSmileys(noSmileys(error)),
      },
    );
    this.dispose.track([
      this.allAnswer,
      this.recentAnswer,
      connection.currentMv3Client.subscribeToPrimaryData(
        smileyboxChanged,
        {},
        {
          next: ({ listType, smileys }) => {
            // An event replaces the list it names and leaves the other alone. Any other list type
            // is ignored.
            if (listType === 'AllUsable') {
              this.allAnswer.change(() => this.updateAllSmileys(smileys));
            } else if (listType === 'RecentlyUsed') {
              this.recentAnswer.change(() => this.updateRecentlyUsedSmileys(smileys));
            }
          },
        },
      ),
    ]);
  }

  get allSmileyIds(): readonly string[] {
    return this.all ?? noIds;
  }

  get recentSmileyIds(): readonly string[] {
    return this.recent ?? noIds;
  }

  /**
   * Becomes false only when both lists are set. An empty array is truthy, so a list without
   * smileys counts as loaded.
   */
  get isLoading(): boolean {
    return !this.all || !this.recent;
  }

  /** Repeats the queries if there are no smileys, in case the first ones failed together with the connection. */
  loadAgainIfEmpty(): void {
    // Only the list of all smileys decides. If it has ids, an empty recent list isn't queried
    // again.
    if (this.isLoading || this.allSmileyIds.length > 0) return;
    this.allAnswer.refetch();
    this.recentAnswer.refetch();
  }

  @action private updateAllSmileys(smileys: Smileys): void {
    this.all = onlyRecords(smileys).map(({ id }) => id);
  }

  @action private updateRecentlyUsedSmileys(smileys: Smileys): void {
    // Keeps the given order, so the first entries survive the cut: of 16 smileys, the last six are
    // dropped.
    this.recent = onlyRecords(smileys)
      .slice(0, recentSmileyLimit)
      .map(({ id }) => id);
  }
}

function noSmileys(error: unknown): Smileys {
  console.warn('Could not load the smileys', error);
  return [];
}
