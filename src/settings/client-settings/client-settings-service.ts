/*
 * Gives the client one place to read and change the member's settings. Values from the service
 * come in through a query and a subscription, and `updateSettings` hands them to every
 * synchronized setting, which picks out its own part. A change goes the other way: a setter passes
 * it to its setting, which shows it, sends it after its delay and reverts or keeps it depending on
 * the answer. Settings that belong to the device go to local storage instead and aren't touched by
 * `updateSettings`. Before a logout, or when the app goes to the background, the changes still
 * waiting are sent at once.
 */
import { actionBound } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { logCallError } from '#connection/client/call-errors.ts';
import { clientSettingsSubscription, getClientSettings } from '#connection/operations/settings.ts';
import {
  type ClientSettings,
  type ContactListType,
  type ConversationListFilterType,
  type InitialJoinBehavior,
  SoundEvent,
} from '#connection/schema.generated.ts';
import { $AuthenticatedClientService, $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $LocalStorage, $NativeShell } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import type { StorageKey } from '#core/storage/storage-key.ts';
import { $MiniChatSettingsService } from '../service-ids.ts';
import { followRecord } from '../shared/follow-record.ts';
import type { ChannelListCategoryEntry, ContactListTabEntry, MacroBoxSettingsEntry } from './client-setting-values.ts';
import { LocalOverrideClientSetting } from './local-override-client-setting.ts';
import {
  inappNotificationsKey,
  type LocalReplyBehavior,
  MiniChatReplyBehavior,
  miniChatTriggerKey,
  replyBehaviorKey,
  slotCacheKey,
  stackedReplyBehaviorKey,
} from './local-settings.ts';
import { LocalStorageSetting } from './local-storage-setting.ts';
import { createMemberSettings } from './member-settings.ts';
import { MemberValueCache } from './member-value-cache.ts';
import type { MiniChatSettingsService } from './mini-chat-settings-service.ts';
import { sendBeforeLeaving } from './send-before-leaving.ts';

/** The client stops waiting for the service's settings after this time, and starts with the values it has. */
const LONGEST_WAIT_MS = 1000;

/** The apps that have a sound setting of their own. All other apps follow the general one. */
const soundsOfApps = new Map<string, SoundEvent>([
  ['vipMenu', SoundEvent.VipApp],
  ['EngagementSystemApp', SoundEvent.EngagementSystemApp],
]);

/**
 * The member's settings. Most are stored by the service for all devices, a few only on this device. The promise of a
 * change rejects if the service refuses it.
 */
export class ClientSettingsService {
  /**
   * The order has to match the parameters of the constructor.
   */
  static readonly inject = [
    $AuthenticatedClientService,
    $MiniChatSettingsService,
    $UserService,
    $AuthService,
    $LocalStorage,
    $NativeShell,
  ] as const;

  readonly dispose = Disposable.fn();
  /**
   * Resolves on whichever comes first: the answer to the query, its first error or the end of the
   * longest wait. It therefore doesn't tell whether the service's values have arrived, and an
   * event from the subscription alone doesn't resolve it.
   */
  readonly deferredReady = new Deferred();

  /** The state of the query for the settings. */
  readonly record;

  private readonly settings;
  private readonly replyBehavior;
  /**
   * Takes the place of `replyBehavior` while the mini chat is available. The two are stored apart,
   * so a choice made in one mode doesn't change the other.
   */
  private readonly stackedReplyBehavior;
  private readonly miniChatTrigger;
  private readonly inappNotifications;

  constructor(
    connection: AuthenticatedClientService,
    private readonly miniChat: MiniChatSettingsService,
    users: UserService,
    auth: AuthService,
    storage: LocalStorage,
    shell: NativeShell,
  ) {
    const local = <TValue>(key: StorageKey<TValue>) => new LocalStorageSetting(storage.getEntry(key));
    // The cache keeps values apart by member, which is why it needs the user service: on a shared
    // device, nobody starts with the slot that somebody else has chosen.
    this.settings = createMemberSettings(connection, new MemberValueCache(storage.getEntry(slotCacheKey), users));
    // Wraps the setting that is also part of `settings`, so it gets the service's values, is sent
    // before leaving and is disposed of together with the others.
    this.replyBehavior = new LocalOverrideClientSetting(
      this.settings.privateMessageReplyBehavior,
      local(replyBehaviorKey),
    );
    this.stackedReplyBehavior = local(stackedReplyBehaviorKey);
    this.miniChatTrigger = local(miniChatTriggerKey);
    this.inappNotifications = local(inappNotificationsKey);

    // Everything in `settings` is treated alike here and in `updateSettings`, so each property has
    // to be a setting that can receive, send and be disposed of. Purely local settings stay
    // outside.
    const all = Object.values(this.settings);
    this.dispose.track(all);
    this.dispose.track(
      sendBeforeLeaving(auth, shell, context => Promise.all(all.map(setting => setting.sendNow(context)))),
    );
    this.dispose.track(disposableTimeout(LONGEST_WAIT_MS, () => this.deferredReady.resolve()));
    this.record = this.dispose.track(
      followRecord(connection, getClientSettings, clientSettingsSubscription, {
        // The values go in first, so that code waiting for `deferredReady` finds them in place. An
        // answer that comes after the longest wait is still taken over.
        onAnswer: settings => {
          this.updateSettings(settings);
          this.deferredReady.resolve();
        },
        onEvent: ({ settings }) => this.updateSettings(settings),
        // The client starts with default or cached values then. Changes show but stay unsent,
        // because a setting holds them back until `updateSettings` has been called for an answer
        // or an event.
        onFirstError: error => {
          logCallError('Failed to fetch client settings', error);
          this.deferredReady.resolve();
        },
        firstQuery: 'urgent',
      }),
    );
  }

  get conversationListFilterType(): ConversationListFilterType {
    return this.settings.conversationListFilterType.value;
  }

  get initialJoinBehavior(): InitialJoinBehavior {
    return this.settings.initialJoinBehavior.value;
  }

  get mentorBarExtended(): boolean {
    return this.settings.mentorBarExtended.value;
  }

  get macroBoxEnabled(): boolean {
    return this.settings.macroBoxEnabled.value;
  }

  get macroBoxQuickAccessEntries(): readonly MacroBoxSettingsEntry[] {
    return this.settings.macroBoxQuickAccessEntries.value;
  }

  get macroBoxInteractionEntries(): readonly MacroBoxSettingsEntry[] {
    return this.settings.macroBoxInteractionEntries.value;
  }

  /** "dynamic", or the title of the entry chosen for the bottom bar. Null if the member hasn't chosen yet. */
  get navIconSlot(): string | null {
    return this.settings.navIconSlot.value;
  }

  get contactListTabEntries(): readonly ContactListTabEntry[] {
    return this.settings.contactListTabs.value.tabs;
  }

  get activeContactListTabs(): readonly ContactListType[] {
    return this.contactListTabEntries.filter(({ active }) => active).map(({ tab }) => tab);
  }

  get channelListCategories(): readonly ChannelListCategoryEntry[] {
    return this.settings.channelListCategories.value.categories;
  }

  get enabledSoundEvents(): readonly SoundEvent[] {
    return this.settings.enabledSoundEvents.value;
  }

  isSoundEventEnabled(event: SoundEvent): boolean {
    return this.enabledSoundEvents.includes(SoundEvent.Global) && this.enabledSoundEvents.includes(event);
  }

  /**
   * 'vipMenu' needs both Global and VipApp. An app that isn't in the map, such as 'DiceApp', falls
   * back to Global, which is then simply checked twice.
   */
  isSoundEnabledForApp(appId: string): boolean {
    return this.isSoundEventEnabled(soundsOfApps.get(appId) ?? SoundEvent.Global);
  }

  /**
   * The availability is checked at each call, so the result can switch between the two stored
   * choices while the client is running.
   */
  get privateMessageReplyBehavior(): LocalReplyBehavior {
    return this.miniChat.isMiniChatAvailable ? this.stackedReplyBehavior.get() : this.replyBehavior.value;
  }

  get miniChatTriggerEnabled(): boolean {
    return this.miniChatTrigger.get();
  }

  get inappMessengerNotificationEnabled(): boolean {
    return this.inappNotifications.get();
  }

  setConversationListFilterType(type: ConversationListFilterType): void {
    this.settings.conversationListFilterType.updateValue(type).catch(() => {}); // the device keeps its filter
  }

  /**
   * As with the other setters that return a promise, it may never settle: if another change of the
   * same setting follows within the delay, only the promise of the later one does.
   */
  setInitialJoinBehavior(behavior: InitialJoinBehavior): Promise<void> {
    return this.settings.initialJoinBehavior.updateValue(behavior);
  }

  updateMentorBarExtended(extended: boolean): Promise<void> {
    return this.settings.mentorBarExtended.updateValue(extended);
  }

  setMacroBoxEnabled(enabled: boolean): Promise<void> {
    return this.settings.macroBoxEnabled.updateValue(enabled);
  }

  setMacroBoxQuickAccessEntries(entries: readonly MacroBoxSettingsEntry[]): Promise<void> {
    return this.settings.macroBoxQuickAccessEntries.updateValue(entries);
  }

  setMacroBoxInteractionEntries(entries: readonly MacroBoxSettingsEntry[]): Promise<void> {
    return this.settings.macroBoxInteractionEntries.updateValue(entries);
  }

  setNavIconSlot(slot: string): void {
    this.settings.navIconSlot.updateValue(slot).catch(() => {}); // the setting reverts by itself
  }

  setContactListTabs(tabs: { readonly tabs: readonly ContactListTabEntry[] }): Promise<void> {
    return this.settings.contactListTabs.updateValue(tabs);
  }

  setChannelListCategories(
    categories: { readonly categories: readonly ChannelListCategoryEntry[] },
    options?: { readonly skipDebounce?: boolean },
  ): Promise<void> {
    return this.settings.channelListCategories.updateValue(categories, options);
  }

  addChannelListCategoriesMutationListener(listener: () => void): () => void {
    return this.settings.channelListCategories.addMutationListener(listener);
  }

  /**
   * Resolves at once without a request if the event is already on. Otherwise a new list is passed
   * on and the old one stays as it was, since the setting needs both to work out what the member
   * changed: from ['VipApp'] to ['VipApp', 'Global'], that is the addition of Global.
   */
  async enableSoundEvent(event: SoundEvent): Promise<void> {
    const { enabledSoundEvents: events } = this;
    if (!events.includes(event)) await this.settings.enabledSoundEvents.updateValue([...events, event]);
  }

  async disableSoundEvent(event: SoundEvent): Promise<void> {
    const { enabledSoundEvents: events } = this;
    if (events.includes(event)) {
      await this.settings.enabledSoundEvents.updateValue(events.filter(other => other !== event));
    }
  }

  /**
   * Without the mini chat, choosing it has no effect and the earlier choice stays. With it, the
   * choice is only stored on the device, whatever the behaviour is.
   */
  setPrivateMessageReplyBehavior(behavior: LocalReplyBehavior): void {
    if (this.miniChat.isMiniChatAvailable) this.stackedReplyBehavior.set(behavior);
    else if (behavior !== MiniChatReplyBehavior) this.replyBehavior.updateValue(behavior);
  }

  setMiniChatTriggerEnabled(enabled: boolean): void {
    this.miniChatTrigger.set(enabled);
  }

  setEnableInappMessengerNotifications(enabled: boolean): void {
    this.inappNotifications.set(enabled);
  }

  /**
   * Accepts partial settings: a setting whose value is missing, null or an empty string keeps what
   * it has. Running as one MobX action, it lets observers react only after all settings have been
   * updated, not to a mix of old and new values.
   */
  @actionBound updateSettings(settings: Partial<ClientSettings>): void {
    for (const setting of Object.values(this.settings)) setting.receive(settings);
  }
}
