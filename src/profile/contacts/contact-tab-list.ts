import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { type AnswerState, type CurrentAnswer, keepCurrent } from '#connection/client/keep-current.ts';
import { contactListChanged, getContacts } from '#connection/operations/contacts.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { observeEffect, runNamedAction, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { onlyRecords } from '#core/foundation/lists.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { Contact, ListedContact } from './contact.ts';
import { type ContactListTab, contactListTabs } from './contact-tab.ts';

type ContactListEvent = PrimaryDataOf<typeof contactListChanged>;

/** The lists for which the service sends no events. */
const listsWithoutEvents: readonly ContactListTab[] = ['mentees', 'latest'];

const hasSameIds = (one: ReadonlySet<string>, other: ReadonlySet<string>) =>
  one.size === other.size && [...one].every(id => other.has(id));

/** One of the member's lists of contacts. Events change the cached answer, from which the list is read. */
export class ContactTabList {
  readonly dispose = Disposable.fn();

  /** Keeps the last known contacts after an error. */
  @observableRef protected accessor listed: readonly ListedContact[] = [];
  /** True once the first `refetch` has finished, even if it failed. */
  @observableRef accessor loaded = false;
  /** Stays "known" if a later query fails, because the contacts are still there. */
  @observableRef accessor answer: AnswerState = 'loading';

  private readonly variables;
  private updates: CurrentAnswer | undefined;

  constructor(
    protected readonly connection: AuthenticatedClientService,
    private readonly onlineStatus: UserOnlineStatusService,
    readonly tab: ContactListTab,
  ) {
    this.variables = { filter: { type: contactListTabs[tab].filterType }, pixelDensity: getPixelDensity() };
  }

  get contacts(): readonly Contact[] {
    return this.listed;
  }

  /** Only changes when a contact is added or removed, so that readers of `has` don't react to changes of presence. */
  @computed({ equals: hasSameIds }) private get ids(): ReadonlySet<string> {
    return new Set(this.contacts.map(({ id }) => id));
  }

  has(userId: string): boolean {
    return this.ids.has(userId);
  }

  /** Loads the list and keeps it up to date. Later calls do nothing. */
  start(): void {
    if (this.updates) return;
    const { currentMv3Client } = this.connection;
    const answer = this.dispose.track(currentMv3Client.watchQuery(getContacts, this.variables));
    this.updates = this.dispose.track(keepCurrent(this.connection, getContacts, this.variables));
    if (!listsWithoutEvents.includes(this.tab)) {
      this.dispose.track(
        currentMv3Client.subscribeToPrimaryData(contactListChanged, this.variables, {
          next: event => this.handleEvent(event),
        }),
      );
    }
    this.dispose.track([
      Disposable.create(
        watchValue(
          { name: 'Follow the cached contacts', fireImmediately: true },
          () => answer.value,
          value => {
            if (typeof value === 'object') this.takeContacts(value.user.contactList.contacts);
            else if (value === 'error') this.tryAgain();
          },
        ),
      ),
      Disposable.create(
        observeEffect({ name: 'creating subscriptions' }, () => {
          if (!this.loaded) return;
          for (const { id } of this.contacts) this.onlineStatus.getUserWithOnlineChannel(id);
        }),
      ),
    ]);
  }

  async refetch(): Promise<void> {
    this.start();
    if (this.answer === 'failed') this.setAnswer('loading');
    const result = await this.connection.currentMv3Client.query(getContacts, this.variables, 'network-only');
    if (this.dispose.disposed) return;
    if (result.isError()) this.tryAgain();
    else this.setAnswer('known');
    runNamedAction('Contact for tab loaded', () => {
      this.loaded = true;
    });
  }

  protected handleEvent(event: ContactListEvent): void {
    switch (event.__typename) {
      case 'ContactAddedEvent':
        this.changeList(event.user.id, others => [...others, event.user]);
        break;
      case 'ContactRemovedEvent':
        this.changeList(event.user.id, others => others);
    }
  }

  @action('Update contacts for tab') private takeContacts(contacts: readonly ListedContact[]): void {
    this.listed = onlyRecords(contacts);
    this.answer = 'known';
  }

  @action('Set answer for tab') private setAnswer(answer: AnswerState): void {
    this.answer = answer;
  }

  private tryAgain(): void {
    if (this.answer !== 'known') this.setAnswer('failed');
    this.updates?.refetch();
  }

  private changeList(id: string, change: (others: readonly ListedContact[]) => readonly ListedContact[]): void {
    this.connection.currentMv3Client.changeAnswer(getContacts, this.variables, ({ user, ...data }) => {
      const others = onlyRecords(user.contactList.contacts).filter(contact => contact.id !== id);
      return { ...data, user: { ...user, contactList: { ...user.contactList, contacts: [...change(others)] } } };
    });
  }
}
