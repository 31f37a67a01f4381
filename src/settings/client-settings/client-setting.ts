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
  /** How long the member leaves the setting alone before it is sent; 0 sends every change at once. */
  readonly debounceDuration?: number;
  readonly resetValueOnError?: boolean;
  /** What the client makes of the service's value, where it doesn't take it as it is. */
  readonly read?: (told: ClientSettingValues[TName]) => ClientSettingValues[TName];
  /** Keeps what another device has changed beside the member's own change, where a value has several parts. */
  readonly merge?: (
    before: ClientSettingValues[TName],
    after: ClientSettingValues[TName],
    told: ClientSettingValues[TName],
  ) => ClientSettingValues[TName];
  /** What the service is sent, where that isn't the value itself. */
  readonly toInput?: (value: ClientSettingValues[TName]) => ClientUpdateSettings[TName];
  /** Has the value at hand before the service answers. */
  readonly cache?: MemberValueCache<ClientSettingValues[TName]>;
}

interface Change<TValue> {
  /** What the member saw, and what they made of it. */
  readonly before: TValue;
  readonly after: TValue;
  readonly answer: Deferred;
}

/**
 * One of the settings that the service keeps for the member. A change shows at once, whatever the service tells
 * meanwhile, goes out after a quiet period, and is taken back when it is refused.
 */
export class ClientSetting<TName extends SettingName> {
  readonly dispose = Disposable.fn();

  @observableRef private accessor confirmed: ClientSettingValues[TName];
  /** What the service hasn't answered yet, the latest last. */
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

  /** Takes what the service holds; what it doesn't tell stays as it is. */
  receive(settings: Partial<ClientSettings>): void {
    const told = settings[this.name];
    if (told === undefined || told === null || told === '') return;
    const { read = value => value } = this.options;
    this.setValue(read(told as ClientSettingValues[TName]));
  }

  /**
   * Settles with the service's answer to this change. One that a newer change replaces before it is sent gets no
   * answer: whoever reports a failure reports the newest.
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

  /** The listener hears of every change that the service has taken. */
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
    return changes.reduce((told, { before, after }) => merge(before, after, told), this.confirmed);
  }
}
