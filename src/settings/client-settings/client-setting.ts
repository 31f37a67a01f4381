import { action } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CallContext, repeatable } from '#connection/client/call-context.ts';
import { updateClientSettings } from '#connection/operations/settings.ts';
import type { ClientSettings, ClientUpdateSettings } from '#connection/schema.generated.ts';
import { OwnChanges } from '#core/container/own-changes.ts';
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

interface UnsentChange {
  /** See `OwnChanges`. */
  readonly end: (isAccepted: boolean) => void;
  readonly answer: Deferred;
}

/**
 * A setting that the service stores for the member. A change shows immediately. It is sent after a delay, but not before
 * the service's settings have arrived: until then, it isn't known what the change has to be merged with.
 */
export class ClientSetting<TName extends SettingName> {
  readonly dispose = Disposable.fn();

  private readonly own: OwnChanges<ClientSettingValues[TName]>;
  private readonly arrival = new Deferred();
  private unsent: UnsentChange | undefined;
  private readonly delayedSend = this.dispose.track(new DelayedSend(context => this.send(context)));
  private readonly mutationListeners = new Set<() => void>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly name: TName,
    defaultValue: ClientSettingValues[TName],
    private readonly options: ClientSettingOptions<TName> = {},
  ) {
    this.own = new OwnChanges(defaultValue);
    this.startWithCachedValue();
  }

  get value(): ClientSettingValues[TName] {
    return this.own.shown;
  }

  /** Takes over the value from the service's settings, if they contain one. */
  receive(settings: Partial<ClientSettings>): void {
    this.arrival.resolve();
    const remote = settings[this.name];
    if (remote === undefined || remote === null || remote === '') return;
    const { read = value => value } = this.options;
    this.own.receive(read(remote as ClientSettingValues[TName]));
    this.storeInCache();
  }

  /**
   * Resolves when the service has accepted the change, and rejects if it refuses. Never settles if a newer change
   * replaces this one before it is sent, so that a failure is reported only once.
   */
  @action('Change setting')
  updateValue(value: ClientSettingValues[TName], { skipDebounce = false } = {}): Promise<void> {
    const { merge = (_before, after) => after, debounceDuration = 500 } = this.options;
    this.unsent?.end(false);
    const before = this.value;
    const answer = new Deferred();
    this.unsent = { end: this.own.open(remote => merge(before, value, remote)), answer };
    this.delayedSend.sendAfter(skipDebounce ? 0 : debounceDuration);
    return answer.promise;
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
    if (!this.unsent) return;
    await this.arrival.promise;
    const { unsent: change, options } = this;
    if (!change || this.dispose.disposed) return;
    this.unsent = undefined;
    const { toInput = value => value, resetValueOnError = true } = options;
    const settings = { [this.name]: toInput(this.value) };
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.mutateWithResultPromise(
      updateClientSettings,
      { settings },
      { ...repeatable, ...context },
    );
    if (this.dispose.disposed) return;
    const isKept = result.isOk() || !resetValueOnError;
    change.end(isKept);
    if (isKept) this.storeInCache();
    if (result.isError()) {
      change.answer.reject(result.value);
      return;
    }
    change.answer.resolve();
    for (const listener of this.mutationListeners) listener();
  }

  private async startWithCachedValue(): Promise<void> {
    const { confirmed: defaultValue } = this.own;
    const cached = await this.options.cache?.load();
    if (cached !== undefined && this.own.confirmed === defaultValue && !this.dispose.disposed) this.own.receive(cached);
  }

  private storeInCache(): void {
    this.options.cache?.store(this.own.confirmed);
  }
}
