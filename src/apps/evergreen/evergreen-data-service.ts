import { observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { evergreenDataChanged } from '#connection/operations/session.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { runNamedAction, watchValue } from '#core/container/reactions.ts';
import { debounce } from '#core/foundation/debounce.ts';
import { deepMerge } from '#core/foundation/deep-merge.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { AppService } from '../app-service.ts';
import { parseRecord } from '../bridge/read-record.ts';
import { $AppService } from '../service-ids.ts';
import { type EvergreenData, emptyEvergreenData } from './evergreen-data.ts';

/** Keeps the record about the member that all apps share, and sends each change to the running apps. */
export class EvergreenDataService {
  static readonly inject = [$AuthenticatedClientService, lazy($UserService), lazy($AppService)] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor data: EvergreenData = emptyEvergreenData;

  private connecting: Promise<void> | undefined;
  /** The updates received since the last merge. */
  private update: object = {};
  private readonly mergeSoon = debounce(() => this.merge());

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly loadUsers: () => Promise<UserService>,
    private readonly loadApps: () => Promise<AppService>,
  ) {}

  /** Called again whenever the session is renewed, but connects only once. */
  init(): Promise<void> {
    this.connecting ??= this.connect().catch(error => {
      this.connecting = undefined;
      throw error;
    });
    return this.connecting;
  }

  /** Collects updates that arrive together, and sends them to the apps once. */
  handleUpdate(update: object): void {
    this.update = deepMerge(this.update, update);
    this.mergeSoon();
  }

  private async connect(): Promise<void> {
    const users = await this.loadUsers();
    const { id, nick, murvelAmount, evergreenData } = await users.getCurrentUser();
    if (this.dispose.disposed) return;
    this.dispose.track([
      Disposable.create(
        users.addMurvelAmountChangedListener(amount => this.handleUpdate({ user: { murvelAmount: amount } })),
      ),
      this.connection.currentMv3Client.subscribeToPrimaryData(
        evergreenDataChanged,
        { userId: id },
        { next: changed => this.handleUpdate(readRecord(changed.evergreenData)) },
      ),
      // The data of the current member is loaded again after an outage, when events may have been missed.
      Disposable.create(
        watchValue(
          { name: 'Follow the evergreen data of the current member' },
          () => users.currentUser?.evergreenData,
          record => this.handleUpdate(readRecord(record)),
        ),
      ),
    ]);
    this.handleUpdate({ ...readRecord(evergreenData), user: { nick, murvelAmount: murvelAmount ?? 0 } });
  }

  private merge(): void {
    if (this.dispose.disposed) return;
    const data = deepMerge(this.data, this.update);
    this.update = {};
    runNamedAction('Update evergreen data', () => {
      this.data = data;
    });
    this.updateApps(data).catch(error => console.error('Could not tell the apps about the member.', error));
  }

  private async updateApps(data: EvergreenData): Promise<void> {
    const apps = await this.loadApps();
    if (this.dispose.disposed) return; // these apps may belong to the next member
    for (const app of apps.getAllApps()) app.updateEvergreenData(data);
  }
}

/** Parses the record, which the service stores as JSON text. */
function readRecord(text: string | null | undefined): object {
  const record = parseRecord(text ?? '{}');
  if (!record) console.error('The service sent a record about the member that can not be read.');
  return record ?? {};
}
