/*
 * Holds the member's contact filter, shows changes at once and saves them in batches. A change
 * opens its fields in filter, joins unsent and restarts a delay; the send then submits the filter
 * as shown and settles the whole batch with one result. Answers and events from the service arrive
 * through take, which updates filter and constraints. Nothing can be sent before
 * loadContactFilterSettings or subscribeToChanges has brought in the settings.
 */
import { action, observableRef } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CallContext, repeatable } from '#connection/client/call-context.ts';
import { RecordChanges } from '#connection/hooks/record-changes.ts';
import {
  contactFilterSettingsSubscription,
  getContactFilterSettings,
  updateContactFilterSettings,
} from '#connection/operations/settings.ts';
import type {
  ContactFilterConstraints,
  ContactFilterSettings as ContactFilterSettingsRecord,
  ContactFilterSettingsWithConstraints,
} from '#connection/schema.generated.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $I18n, $NativeShell } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { DelayedSend } from '../client-settings/delayed-send.ts';
import { sendBeforeLeaving } from '../client-settings/send-before-leaving.ts';
import { type FollowedRecord, followRecord } from '../shared/follow-record.ts';
import { settingsTexts } from '../shared/settings-texts.ts';

export type ContactFilterSettings = Omit<ContactFilterSettingsRecord, '__typename'>;

/**
 * Changes at 0 and 300 ms are sent together at 800 ms, because each one restarts the delay.
 */
const QUIET_PERIOD_MS = 500;

/**
 * Controls who may start a conversation with the member. The service only accepts the whole filter, so changes are
 * collected and sent together.
 */
export class ContactFilterSettingsService {
  static readonly inject = [$AuthenticatedClientService, $SnackbarService, $I18n, $AuthService, $NativeShell] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor constraints: ContactFilterConstraints | undefined;
  /**
   * Combines the last filter received with the member's open changes. What it shows is also what
   * is sent.
   */
  private readonly filter = new RecordChanges<ContactFilterSettings>();
  /**
   * Changes that no request has taken yet. Each has the function that closes it in filter and the
   * promise that update returned for it.
   */
  private unsent: { readonly end: (isAccepted: boolean) => void; readonly isAccepted: Deferred<boolean> }[] = [];
  private readonly delayedSend = this.dispose.track(new DelayedSend(context => this.send(context)));

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    auth: AuthService,
    shell: NativeShell,
  ) {
    this.dispose.track(sendBeforeLeaving(auth, shell, context => this.saveNow(context)));
  }

  /** Undefined until the service has answered. */
  get settings(): ContactFilterSettings | undefined {
    return this.filter.shown;
  }

  /** Loads the filter in advance, so that its page opens with content. */
  async loadContactFilterSettings(): Promise<void> {
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.queryWithResultPromise(getContactFilterSettings, {}, 'network-only');
    // An answer after disposal is dropped, and a failed query leaves the filter as it was.
    if (result.isOk() && !this.dispose.disposed) this.take(result.value);
  }

  /**
   * Keeps the filter up to date until disposed. Needed while it can be edited: saving would overwrite changes from
   * other devices.
   */
  subscribeToChanges(): FollowedRecord {
    return followRecord(this.connection, getContactFilterSettings, contactFilterSettingsSubscription, {
      onAnswer: answer => this.take(answer),
      onEvent: event => this.take(event),
    });
  }

  /** Shows the change immediately. Resolves to true if the service has accepted it. */
  update(change: Partial<ContactFilterSettings>): Promise<boolean> {
    const isAccepted = new Deferred<boolean>();
    // The fields are opened before the delay starts, because send submits the values shown at that
    // time.
    this.unsent.push({ end: this.filter.openFields(change), isAccepted });
    this.delayedSend.sendAfter(QUIET_PERIOD_MS);
    return isAccepted.promise;
  }

  /**
   * Skips the rest of the delay. If nothing is unsent, no request is made, so callers needn't
   * check first.
   */
  saveNow(context?: CallContext): Promise<void> {
    return this.delayedSend.sendNow(context);
  }

  private async send(context?: CallContext): Promise<void> {
    const { settings, unsent: changes } = this;
    // Without settings there is no whole filter to send, so the changes stay in unsent for a later
    // call. The list is empty if an earlier call has already taken the changes, for example when a
    // logout follows shortly after the delay has ended.
    if (!settings || changes.length === 0 || this.dispose.disposed) return;
    // Emptied before the await, so that a change made during the request joins the next batch
    // instead of being settled by a result that doesn't cover it.
    this.unsent = [];
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.mutateWithResultPromise(
      updateContactFilterSettings,
      { settings },
      { ...repeatable, ...context },
    );
    if (this.dispose.disposed) return;
    // A refusal reverts the fields of this batch only; values received from the service in the
    // meantime remain. Every caller in the batch gets the same answer.
    for (const { end, isAccepted } of changes) {
      end(result.isOk());
      isAccepted.resolve(result.isOk());
    }
    // Shown once per request, however many changes it contained.
    if (result.isError()) this.snackbars.showGenericError(this.i18n.format(settingsTexts.couldNotSave));
  }

  @action('Loaded Contact Filter Settings')
  private take(remote: Partial<Omit<ContactFilterSettingsWithConstraints, '__typename'>> | null): void {
    // Either part can be missing. An event with settings alone leaves the constraints as they are.
    if (remote?.settings) {
      // Removes __typename, because the filter is later sent back as input and should contain only
      // its own fields.
      const { __typename, ...settings } = remote.settings;
      this.filter.receive(settings);
    }
    if (remote?.constraints) this.constraints = remote.constraints;
  }
}
