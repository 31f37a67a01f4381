import { action, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { allSmileyIds, recentSmileys, smileyboxChanged } from '#connection/operations/smileybox.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { smileyBoxTexts } from './smiley-box-texts.ts';

const recentSmileyLimit = 10;

type Smileys = readonly { readonly id: string }[];

/** Knows which smileys the member may use, and which ones were used last. */
export class SmileyboxService {
  static readonly inject = [$MessageFormatProvider, $AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor recentSmileyIds: readonly string[] = [];
  @observableRef accessor allSmileyIds: readonly string[] = [];
  /** Until both lists have come for the first time. */
  @observable accessor isLoading = true;

  constructor(
    formats: MessageFormatProvider,
    private readonly connection: AuthenticatedClientService,
  ) {
    formats.registerFormatProvider(smileyBoxTexts);
    this.load();
    this.dispose.track(
      connection.currentMv3Client.subscribeToPrimaryData(
        smileyboxChanged,
        {},
        {
          next: ({ listType, smileys }) => {
            if (listType === 'AllUsable') this.updateAllSmileys(smileys);
            else if (listType === 'RecentlyUsed') this.updateRecentlyUsedSmileys(smileys);
          },
        },
      ),
    );
  }

  /** The first try may have failed together with the connection. */
  @action loadAgainIfEmpty(): void {
    if (this.isLoading || this.allSmileyIds.length > 0) return;
    this.isLoading = true;
    this.load();
  }

  private async load(): Promise<void> {
    const { currentMv3Client } = this.connection;
    const [all, recent] = await Promise.all([
      currentMv3Client.queryWithResultPromise(allSmileyIds, {}).match({ ok: keep, error: noSmileys }),
      currentMv3Client
        .queryWithResultPromise(recentSmileys, { limit: recentSmileyLimit })
        .match({ ok: keep, error: noSmileys }),
    ]);
    runNamedAction('Fill the smiley box', () => {
      this.isLoading = false;
      this.updateAllSmileys(all);
      this.updateRecentlyUsedSmileys(recent);
    });
  }

  @action private updateAllSmileys(smileys: Smileys): void {
    this.allSmileyIds = smileys.map(({ id }) => id);
  }

  @action private updateRecentlyUsedSmileys(smileys: Smileys): void {
    this.recentSmileyIds = smileys.slice(0, recentSmileyLimit).map(({ id }) => id);
  }
}

const keep = (smileys: Smileys) => smileys;

function noSmileys(error: unknown): Smileys {
  console.warn('Could not load the smileys', error);
  return [];
}
