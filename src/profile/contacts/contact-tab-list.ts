import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type FollowedAnswer, followAnswer } from '#connection/client/follow-answer.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { contactListChanged, getContacts } from '#connection/operations/contacts.ts';
import type { UserOnlineStatusService } from '#connection/user/user-online-status-service.ts';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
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

/** Returns the state of several lists that are shown together. */
export function joinAnswers(answers: readonly AnswerState[]): AnswerState {
  if (answers.includes('failed')) return 'failed';
  return answers.includes('loading') ? 'loading' : 'known';
}

/** One of the member's lists of contacts. */
export class ContactTabList {
  readonly dispose = Disposable.fn();

  @observableRef private accessor followed: FollowedAnswer<readonly ListedContact[]> | undefined;
  @observableRef private accessor hasBeenFetched = false;

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly onlineStatus: UserOnlineStatusService,
    readonly tab: ContactListTab,
  ) {}

  /** Stays "known" if a later query fails, because the contacts are still there. */
  get answer(): AnswerState {
    return this.followed?.state ?? 'loading';
  }

  /** True once the first `refetch` has finished, even if it failed. */
  get loaded(): boolean {
    return this.hasBeenFetched;
  }

  get contacts(): readonly Contact[] {
    return this.listed;
  }

  /** The contacts that the service has listed. */
  @computed protected get listed(): readonly ListedContact[] {
    return onlyRecords(this.followed?.value ?? []);
  }

  /** Only changes when a contact is added or removed, so that readers of `has` don't react to changes of presence. */
  @computed({ equals: hasSameIds }) private get ids(): ReadonlySet<string> {
    return new Set(this.contacts.map(({ id }) => id));
  }

  has(userId: string): boolean {
    return this.ids.has(userId);
  }

  /** Loads the list and keeps it up to date. Later calls do nothing. */
  @action('Start a list of contacts') start(): void {
    if (this.followed) return;
    const { connection, dispose } = this;
    const variables = { filter: { type: contactListTabs[this.tab].filterType }, pixelDensity: getPixelDensity() };
    this.followed = dispose.track(followAnswer(connection, getContacts, variables));
    if (!listsWithoutEvents.includes(this.tab)) {
      dispose.track(
        connection.currentMv3Client.subscribeToPrimaryData(contactListChanged, variables, {
          next: event => this.handleEvent(event),
        }),
      );
    }
    dispose.track(
      observeEffect({ name: 'creating subscriptions' }, () => {
        if (!this.loaded) return;
        for (const { id } of this.contacts) this.onlineStatus.getUserWithOnlineChannel(id);
      }),
    );
  }

  async refetch(): Promise<void> {
    this.start();
    await this.followed?.refetch();
    if (this.dispose.disposed) return;
    runNamedAction('Contact for tab loaded', () => {
      this.hasBeenFetched = true;
    });
  }

  protected handleEvent(event: ContactListEvent): void {
    const { __typename: kind, user } = event;
    if (kind !== 'ContactAddedEvent' && kind !== 'ContactRemovedEvent') return;
    this.followed?.change(contacts => {
      const others = onlyRecords(contacts).filter(({ id }) => id !== user.id);
      return kind === 'ContactAddedEvent' ? [...others, user] : others;
    });
  }
}
