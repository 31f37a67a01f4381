/*
 * Joins two sources into one search result: the member's own contacts, filtered by the entered
 * text, and the lookup of a single member by nick. A watcher on the search value first takes over
 * a match that the contacts service already has, then starts the debounced lookup and the
 * debounced report. The lookup's answer is read back from the service and stored with its state,
 * from which the computed getters derive the list and the state of the whole search.
 */
import { computed, observableRef } from 'mobx';
import type { AnswerState } from '#connection/client/keep-current.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { props } from '#core/container/dependencies.ts';
import { runNamedAction, watchValue } from '#core/container/reactions.ts';
import { debounce } from '#core/foundation/debounce.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { Contact } from '../contact.ts';
import type { ContactsService } from '../contacts-service.ts';
import { filterContactsForSearch } from '../list/contact-list-items.ts';
import { $ContactsService } from '../service-ids.ts';
import type { ContactsScreenState, ContactsViewModel } from './contacts-view-model.ts';

const lookUpWait = 400;
/**
 * Longer than the wait before the lookup, so that the report can include its answer. With 400 gone
 * before the request starts, 600 are left for the answer to arrive.
 */
const reportWait = 1000;

export interface ContactsViewContentProps {
  readonly state: ContactsScreenState;
  readonly screen: ContactsViewModel;
}

/** Searches the contacts, and the whole community for a member with exactly the entered nick. */
export class ContactsViewContentModel {
  static readonly inject = [props, $ContactsService, $FirebaseAnalyticsService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor exactUserMatch: Contact | undefined;
  /** The state of the search for a member with exactly the entered nick. */
  @observableRef private accessor exactAnswer: AnswerState = 'loading';

  constructor(
    private readonly props: ContactsViewContentProps,
    private readonly contacts: ContactsService,
    private readonly analytics: FirebaseAnalyticsService,
  ) {
    const lookUp = debounce((nick: string) => this.lookUp(nick), lookUpWait);
    const report = debounce(() => this.reportResult(), reportWait);
    this.dispose.track(
      watchValue(
        { name: 'Search by exact nick' },
        () => this.searchValue,
        searchValue => {
          // Comes before the delayed lookup, so that the match of the previous text doesn't stay
          // in the list during the wait. A member whom the service already knows by this nick
          // appears at once.
          this.takeKnownMatch('loading');
          lookUp(searchValue);
          report();
        },
      ),
    );
  }

  /**
   * Empty outside a search. Leaving the search thus counts as a change too, and the watcher clears
   * the match.
   */
  get searchValue(): string {
    const { state } = this.props;
    return state.kind === 'search' ? state.searchValue : '';
  }

  @computed get searchContacts(): readonly Contact[] {
    const { state } = this.props;
    if (state.kind !== 'search') return [];
    const contacts = this.contacts.getContactsForTab('all');
    // A member who enters their own nick isn't offered themselves as a match.
    const match = state.searchValueMatchesCurrentUser ? undefined : this.exactUserMatch;
    // Prevents a duplicate. With the contacts 1 and 2, a match with the id 2 leaves [1, 2],
    // whereas a match with the id 3 gives [3, 1, 2] before the filter.
    const isListed = !match || contacts.some(({ id }) => id === match.id);
    return filterContactsForSearch(isListed ? contacts : [match, ...contacts], match, state.searchValue);
  }

  /** The state of the whole search. An empty result only means that there is nobody if this is "known". */
  @computed get searchAnswer(): AnswerState {
    // The contact list decides until it is known, then the lookup does. "Loading" and "known" give
    // "loading"; "known" and "failed" give "failed".
    const listAnswer = this.contacts.answerFor('all');
    return listAnswer === 'known' ? this.exactAnswer : listAnswer;
  }

  /**
   * Fetches the contacts again only if that failed, but repeats the lookup in either case, and
   * without the debounce. Going back to "loading" first replaces the failure while the new request
   * runs.
   */
  readonly searchAgain = (): void => {
    if (this.contacts.answerFor('all') === 'failed') this.contacts.fetchContacts('all');
    this.takeKnownMatch('loading');
    this.lookUp(this.searchValue);
  };

  private async lookUp(nick: string): Promise<void> {
    if (!nick || this.dispose.disposed) return;
    const isAnswered = await this.contacts.fetchContactByNick(nick);
    // The text can change while the request runs. If "ann" was looked up and "anna" is entered by
    // now, the late answer must not mark the search for "anna" as known.
    if (!this.dispose.disposed && nick === this.searchValue) this.takeKnownMatch(isAnswered ? 'known' : 'failed');
  }

  /**
   * Sets both fields in one action, so that observers don't see a new match with the state of the
   * old one. An empty search value clears the match.
   */
  private takeKnownMatch(answer: AnswerState): void {
    const match = this.searchValue ? this.contacts.getContactByNick(this.searchValue) : undefined;
    runNamedAction('Set exact match', () => {
      this.exactUserMatch = match;
      this.exactAnswer = answer;
    });
  }

  private reportResult(): void {
    // The report runs after a delay, when the search may have ended or the model may have been
    // disposed.
    if (this.dispose.disposed || this.props.state.kind !== 'search') return;
    this.analytics.logEvent('Contacts_SearchResult', 'Shown');
    this.analytics.logEvent('Contacts_SearchResult', this.searchContacts.length > 0 ? 'UserFound' : 'NoUserFound');
  }
}
