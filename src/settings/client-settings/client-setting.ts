import { action, computed, observableRef } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CallContext, repeatable } from '#connection/client/call-context.ts';
import { updateClientSettings } from '#connection/operations/settings.ts';
import type { ClientSettings, ClientUpdateSettings } from '#connection/schema.generated.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { ClientSettingValues, SettingName } from './client-setting-values.ts';
import { DelayedSend } from './delayed-send.ts';
import type { MemberValueCache } from './member-value-cache.ts';

export interface ClientSettingOptions<TName extends SettingName> {
  /** Delay between the last change and sending it, in ms. With 0, each change is sent at once. */
  readonly debounceDuration?: number;
  readonly resetValueOnError?: boolean;
  /** Converts the service's value to the client's. */
  readonly read?: (remote: ClientSettingValues[TName]) => ClientSettingValues[TName];
  /**
   * For values with several parts: applies the member's change to a value that another device has changed meanwhile.
   */
  readonly merge?: (
    before: ClientSettingValues[TName],
    after: ClientSettingValues[TName],
    remote: ClientSettingValues[TName],
  ) => ClientSettingValues[TName];
  /** Converts the value to the form that the service expects. */
  readonly toInput?: (value: ClientSettingValues[TName]) => ClientUpdateSettings[TName];
  /** Provides the last known value until the service has answered. */
  readonly cache?: MemberValueCache<ClientSettingValues[TName]>;
}

interface Change<TValue> {
  /** The value before and after the member's change. */
  readonly before: TValue;
  readonly after: TValue;
  readonly answer: Deferred;
}

/**
 * A setting that the service stores for the member. A change shows immediately, even if an older value arrives from the
 * service meanwhile. It is sent after a delay, and reverted if the service refuses it.
 */
export class ClientSetting<TName extends SettingName> {
  readonly dispose = Disposable.fn();

  @observableRef private accessor confirmed: ClientSettingValues[TName];
  /** Changes that the service hasn't confirmed yet, oldest first. */
  @observableRef private accessor changes: readonly Change<ClientSettingValues[TName]>[] = [];

  private unsent: Change<ClientSettingValues[TName]> | undefined;
  private readonly delayedSend = this.dispose.track(new DelayedSend(context => this.send(context)));
  private readonly mutationListeners = new Set<() => void>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly name: TName,
    defaultValue: ClientSettingValues[TName],
    private readonly options: ClientSettingOptions<TName> = {},
  ) {
    this.confirmed = defaultValue;
    this.startWithCachedValue();
  }

  @computed get value(): ClientSettingValues[TName] {
    return this.applyChanges(this.changes);
  }

  /** Takes over the value from the service's settings, if they contain one. */
  receive(settings: Partial<ClientSettings>): void {
    const remote = settings[this.name];
    if (remote === undefined || remote === null || remote === '') return;
    const { read = value => value } = this.options;
    this.setValue(read(remote as ClientSettingValues[TName]));
  }

  /**
   * Resolves when the service has accepted the change, and rejects if it refuses. Never settles if a newer change
   * replaces this one before it is sent, so that a failure is reported only once.
   */
  updateValue(value: ClientSettingValues[TName], { skipDebounce = false } = {}): Promise<void> {
    const sent = this.changes.filter(change => change !== this.unsent);
    const change = { before: this.applyChanges(sent), after: value, answer: new Deferred() };
    this.unsent = change;
    this.setChanges([...sent, change]);

    const { debounceDuration = 500 } = this.options;
    this.delayedSend.sendAfter(skipDebounce ? 0 : debounceDuration);
    return change.answer.promise;
  }

  sendNow(context?: CallContext): Promise<void> {
    return this.delayedSend.sendNow(context);
  }

  /** Calls the listener whenever the service has accepted a change. Returns a function that removes the listener. */
  addMutationListener(listener: () => void): () => void {
    this.mutationListeners.add(listener);
    return () => void this.mutationListeners.delete(listener);
  }

  private async send(context?: CallContext): Promise<void> {
    const { unsent: change } = this;
    if (!change || this.dispose.disposed) return;
    this.unsent = undefined;
    const { toInput = value => value } = this.options;
    const settings = { [this.name]: toInput(this.value) };
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.mutateWithResultPromise(
      updateClientSettings,
      { settings },
      { ...repeatable, ...context },
    );
    if (this.dispose.disposed) return;
    this.endChange(change, result.isOk());
    if (result.isError()) {
      change.answer.reject(result.value);
      return;
    }
    change.answer.resolve();
    for (const listener of this.mutationListeners) listener();
  }

  private async startWithCachedValue(): Promise<void> {
    const { confirmed: defaultValue } = this;
    const cached = await this.options.cache?.load();
    if (cached !== undefined && this.confirmed === defaultValue && !this.dispose.disposed) this.setCachedValue(cached);
  }

  @action('Set setting') private setValue(value: ClientSettingValues[TName]): void {
    this.confirmed = value;
    this.options.cache?.store(value);
  }

  @action('set cached value') private setCachedValue(value: ClientSettingValues[TName]): void {
    this.confirmed = value;
  }

  @action('Change setting') private setChanges(changes: readonly Change<ClientSettingValues[TName]>[]): void {
    this.changes = changes;
  }

  @action('End change of setting')
  private endChange(change: Change<ClientSettingValues[TName]>, isAccepted: boolean): void {
    this.changes = this.changes.filter(other => other !== change);
    if (isAccepted || this.options.resetValueOnError === false) this.setValue(this.applyChanges([change]));
  }

  private applyChanges(changes: readonly Change<ClientSettingValues[TName]>[]): ClientSettingValues[TName] {
    const { merge = (_before, after) => after } = this.options;
    return changes.reduce((remote, { before, after }) => merge(before, after, remote), this.confirmed);
  }
}
