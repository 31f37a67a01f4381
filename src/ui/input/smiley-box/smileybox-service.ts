import { action, observable, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import {
  allSmileyIds,
  recentSmileys,
  smileyboxChanged,
} from '#connection/operations/smileybox.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { smileyBoxTexts } from './smiley-box-texts.ts';

const recentSmileyLimit = 10;

/** Knows which smileys the member may use, and which ones came last. */
export class SmileyboxService {
  static readonly inject = [$MessageFormatProvider, $AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor recentSmileyIds: readonly string[] = [];
  @observableRef accessor allSmileyIds: readonly string[] = [];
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
            if (listType === 'AllUsable') this.updateAllSmileys(idsOf(smileys));
            if (listType === 'RecentlyUsed') this.updateRecentlyUsedSmileys(idsOf(smileys));
          },
        },
      ),
    );
  }

  private async load(): Promise<void> {
    const { currentMv3Client } = this.connection;
    const [all, recent] = await Promise.all([
      currentMv3Client.queryWithResultPromise(allSmileyIds, {}),
      currentMv3Client.queryWithResultPromise(recentSmileys, { limit: recentSmileyLimit }),
    ]);
    runNamedAction('Take the smileys of the member', () => {
      this.updateAllSmileys(all.isOk() ? idsOf(all.value) : []);
    });
  }
}
