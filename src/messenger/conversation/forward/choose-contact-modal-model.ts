import { action, computed, observable, observableRef } from 'mobx';
import type { AnswerState } from '#connection/client/keep-current.ts';
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { props } from '#core/container/dependencies.ts';
import { watchTruthy } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { uniqueBy } from '#core/foundation/lists.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { $ContactsService, type Contact } from '#profile/contacts/service-ids.ts';
import type { OverlayHandle } from '#shell/overlays/overlay-handle.tsx';
import { $ThisVisibleOverlay } from '#shell/service-ids.ts';
import type { Message } from '../../cache/records.ts';
import type { ReadSystemService } from '../../receiving/read-system-service.ts';
import type { SendMessageService } from '../../sending/send-message-service.ts';
import { $ReadSystemService, $SendMessageService } from '../../service-ids.ts';

export interface ChooseContactModalProps {
  readonly message: Message;
  /** The conversation that contains the message. The dialog closes when the member leaves it. */
  readonly conversationId: string;
}

const forwardEvent = createAnalyticsEvent(AnalyticsCategory.MessengerConversation, 'Conversation_ForwardMessage');

/** Delay between the last key press and the search for members who aren't contacts. */
const SEARCH_WAIT_MS = 400;

const nickOf = ({ nick }: Contact) => nick.toLowerCase();

/** Keeps the possible recipients of a forwarded message, and those chosen. */
export class ChooseContactModalModel {
  static readonly inject = [
    props,
    $SendMessageService,
    $ContactsService,
    $ReadSystemService,
    $ThisVisibleOverlay,
  ] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor chosenUsers: readonly Contact[] = [];
  /** The text as entered by the member. */
  @observable accessor searchText = '';
  /** The member with exactly the entered nick, whether or not they are a contact. */
  @observableRef private accessor exactUserMatch: Contact | undefined;

  private wasSearched = false;
  private search = Disposable.empty;

  constructor(
    private readonly props: ChooseContactModalProps,
    private readonly sending: SendMessageService,
    private readonly contacts: ServiceOf<typeof $ContactsService>,
    reads: ReadSystemService,
    private readonly overlay: OverlayHandle,
  ) {
    this.dispose.track(
      watchTruthy(
        { name: 'Leave the dialog with its conversation' },
        () => !reads.isShown(props.conversationId),
        // While the window changes its layout, no conversation is open for a moment.
        () => setTimeout(() => reads.isShown(props.conversationId) || overlay.dispose()),
      ),
    );
    this.dispose.track(() => this.search.dispose());
    forwardEvent.track('ForwardMessage_Open');
    this.loadContacts();
  }

  @computed get shownContacts(): readonly Contact[] {
    const { filterText } = this;
    return this.availableContacts
      .filter(contact => contact.nick && nickOf(contact).includes(filterText))
      .sort((one, other) => (nickOf(one) < nickOf(other) ? -1 : 1));
  }

  readonly handleFilterTextChange = action('Look for a contact', (text: string): void => {
    if (text && !this.wasSearched) {
      this.wasSearched = true;
      forwardEvent.track('ForwardMessage_Search');
    }
    this.searchText = text;
    this.updateExactUserMatchFromCache();
    this.search.dispose();
    if (text) this.search = disposableTimeout(SEARCH_WAIT_MS, () => this.findByNick());
  });

  readonly handleChange = action('Choose a contact', (user: Contact, isSelected: boolean): void => {
    if (this.isChosen(user) === isSelected) return;
    forwardEvent.track(isSelected ? 'ForwardMessage_ContactChosen' : 'ForwardMessage_ContactUnchosen');
    this.chosenUsers = isSelected ? [...this.chosenUsers, user] : this.chosenUsers.filter(({ id }) => id !== user.id);
  });

  readonly handleClick = (): void => {
    forwardEvent.track('ForwardMessage_ExecuteForwarding');
    const ids = this.chosenUsers.map(({ id }) => id);
    if (ids.length > 0) this.sending.forwardMessage(this.props.message, ids);
    this.overlay.dispose();
  };

  readonly handleClose = (): void => {
    forwardEvent.track('ForwardMessage_Close');
    this.overlay.dispose();
  };

  /** The state of the query for the contacts. Contacts that have already arrived are shown in any case. */
  @computed get answer(): AnswerState {
    return this.availableContacts.length > 0 ? 'known' : this.contacts.answerFor('all');
  }

  readonly loadContacts = (): void => {
    this.contacts.fetchContacts('all');
  };

  isChosen(user: Contact): boolean {
    return this.chosenUsers.some(({ id }) => id === user.id);
  }

  private get filterText(): string {
    return this.searchText.toLowerCase();
  }

  /** Chosen members remain in the list when the search text changes. */
  @computed private get availableContacts(): readonly Contact[] {
    const match = this.exactUserMatch ? [this.exactUserMatch] : [];
    const all = uniqueBy([...this.contacts.allContacts, ...this.chosenUsers, ...match], ({ id }) => id);
    return all.filter(({ canReceiveMessages }) => canReceiveMessages);
  }

  /** Looks up the entered nick. A failed search changes nothing. */
  private async findByNick(): Promise<void> {
    await this.contacts.fetchContactByNick(this.filterText).catch(() => undefined);
    if (!this.dispose.disposed) this.updateExactUserMatchFromCache();
  }

  @action('Update the member with the entered nick') private updateExactUserMatchFromCache(): void {
    this.exactUserMatch = this.contacts.getContactByNick(this.filterText);
  }
}
