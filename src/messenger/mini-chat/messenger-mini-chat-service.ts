import { action, computed, observable } from 'mobx';
import { $ActiveChannelService } from '#channel/service-ids.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import { isAppBot } from '#connection/user/is-app-bot.ts';
import { isTolvar } from '#connection/user/is-tolvar.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { watchTruthy, watchValue } from '#core/container/reactions.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { Environment } from '#core/environment/environment.ts';
import { currentPress } from '#core/environment/press.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { miniChatControlFlag } from '#core/feature-flags/flags.ts';
import { delay } from '#core/foundation/delay.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Environment, $FeatureService, $KeyboardService, $NativeShell } from '#core/service-ids.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import { $CommandService, $OverlayService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { ConversationStore } from '../cache/conversation-store.ts';
import type { Conversation } from '../cache/records.ts';
import type { ConversationListEntry } from '../lists/conversation-entries.ts';
import type { MessengerListService } from '../lists/messenger-list-service.ts';
import type { MessengerNavigationService } from '../messenger-navigation-service.ts';
import {
  $ConversationStore,
  $MessengerConversationService,
  $MessengerListService,
  $MessengerNavigationService,
  messengerViewId,
} from '../service-ids.ts';
import type { MessengerConversationService } from '../state/messenger-conversation-service.ts';

const MAX_CONVERSATIONS = 10;
/** Some phones never report that the keyboard is hidden. */
const LONGEST_KEYBOARD_WAIT_MS = 300;

const miniChatOverlay = new OverlayFactory(
  createLateComponent(async () => (await import('./mini-chat-overlay.tsx')).MiniChatOverlay, drawsNothing),
  undefined,
  { keepOnLocationChange: true },
);

interface Member {
  readonly id: string;
  readonly nick: string;
}

/** Lets members on phones answer private messages in a small overlay, without leaving the current screen. */
export class MessengerMiniChatService {
  static readonly inject = [
    $OverlayService,
    $MessengerListService,
    $MessengerNavigationService,
    $MessengerConversationService,
    $ConversationStore,
    $AuthenticatedClientService,
    $CommandService,
    $UserService,
    $FeatureService,
    lazy($ActiveChannelService),
    $KeyboardService,
    $ClientSettingsService,
    $NativeShell,
    $ViewService,
    $Environment,
  ] as const;

  readonly dispose = Disposable.fn();

  /** Observable. Also updated if the overlay is closed by something else. */
  @observable accessor isOverlayVisible = false;
  /** The conversation shown in the mini chat. */
  @observable accessor activeConversationId: string | undefined;
  /** True to focus the input field. */
  @observable accessor shouldAutoFocus = false;

  /** A conversation that was open earlier and isn't among the latest ones. */
  @observable private accessor olderConversationId: string | undefined;
  private lastOpenedConversationId: string | undefined;

  constructor(
    private readonly overlays: OverlayService,
    private readonly lists: MessengerListService,
    private readonly navigation: MessengerNavigationService,
    private readonly conversationService: MessengerConversationService,
    private readonly store: ConversationStore,
    private readonly connection: AuthenticatedClientService,
    commands: CommandService,
    private readonly users: UserService,
    private readonly features: FeatureService,
    private readonly loadActiveChannel: () => Promise<ServiceOf<typeof $ActiveChannelService>>,
    private readonly keyboard: KeyboardService,
    private readonly settings: ServiceOf<typeof $ClientSettingsService>,
    private readonly shell: NativeShell,
    private readonly views: ViewService,
    private readonly environment: Environment,
  ) {
    const invoke = (parameter: string) => this.handlePPCommand(parameter.trim());
    this.dispose.track(commands.registerCommand({ commandName: 'pp', invoke }) ?? Disposable.empty);
    this.dispose.track(
      watchValue(
        { name: 'Leave a conversation that was archived or deleted' },
        () => ({ id: this.activeConversationId, isVisible: this.activeConversation?.visibility === 'VISIBLE' }),
        (now, before) => {
          const wasHidden = now.id !== undefined && now.id === before?.id && before.isVisible && !now.isVisible;
          if (wasHidden) this.activate(this.conversations[0]?.conversationId, { keepsHead: false });
        },
      ),
    );
    this.dispose.track(
      watchTruthy(
        { name: 'Continue in the messenger when the window has become wide' },
        () => (this.isMiniChatEnabled ? undefined : this.activeConversationId),
        id => {
          this.closeOverlay();
          this.navigation.openConversation(id);
        },
      ),
    );
  }

  /** False in the desktop edition, which has a window of its own for conversations. */
  @computed get isMiniChatEnabled(): boolean {
    return (
      !this.environment.messengerSystemAppInterface &&
      this.settings.privateMessageReplyBehavior === 'MINI_CHAT' &&
      !this.features.hasSomeFlagsEnabled([miniChatControlFlag])
    );
  }

  /** The latest conversations whose partners can receive messages. */
  @computed get conversations(): readonly ConversationListEntry[] {
    return this.lists.unarchivedConversationsOverviewItems
      .filter(
        ({ type, conversation }) =>
          type === 'conversation' && conversation.otherParticipants[0]?.canReceiveMessages === true,
      )
      .slice(0, MAX_CONVERSATIONS);
  }

  @computed get hasUnreadMessages(): boolean {
    return this.conversations.some(({ conversation }) => conversation.readState.unreadMessageCount > 0);
  }

  get activeConversation(): Conversation | undefined {
    return this.activeConversationId ? this.store.conversationOf(this.activeConversationId) : undefined;
  }

  /** The open conversation, if newer ones have pushed it out of the list. It still gets a head. */
  @computed get unlistedConversation(): Conversation | undefined {
    const id = [this.activeConversationId, this.olderConversationId].find(each => each && !this.isListed(each));
    return id ? this.store.conversationOf(id) : undefined;
  }

  /** Without an id, opens the last conversation again. */
  async openConversation(conversationId?: string): Promise<void> {
    if (!this.isMiniChatEnabled && conversationId) {
      this.navigation.openConversation(conversationId, true);
      return;
    }
    const id = conversationId ?? this.findLastConversationId();
    if (!id || !this.isMiniChatEnabled) {
      this.views.openViewAsOverlay(messengerViewId);
      return;
    }
    const press = currentPress();
    if (!this.store.conversationOf(id)) this.store.loadConversation(id);
    await Promise.race([this.shell.keyboard.hide().catch(() => {}), delay(LONGEST_KEYBOARD_WAIT_MS)]);
    if (this.dispose.disposed) return;
    press.answer(() => {
      this.activate(id);
      this.showOverlay();
    });
  }

  /** Opens the conversation with a member for writing: in the messenger, the input field is focused. */
  async openConversationByUserId(userId: string): Promise<void> {
    if (this.isMiniChatEnabled) await this.navigation.getConversationByUserId(userId, id => this.openConversation(id));
    else await this.navigation.openConversationByUserId(userId, true);
  }

  /**
   * Returns false for bots if the member is in no channel. Bots answer in the channel, so their conversation needs the
   * messenger then.
   */
  async canConversationBeOpenedInMiniChat({ id, nick }: Member): Promise<boolean> {
    if (!this.isMiniChatEnabled) return false;
    const { activeChannel } = await this.loadActiveChannel();
    if (activeChannel) return true;
    return !(isTolvar({ nick }) || (await isAppBot(id, this.connection.currentMv3Client)));
  }

  /** Keeps the keyboard open if the member was writing. */
  handleChatHeadClick(conversationId: string): void {
    if (this.activeConversation && canWriteTo(this.activeConversation)) {
      this.setAutoFocus(this.keyboard.isKeyboardVisible);
    }
    this.activate(conversationId);
  }

  @action setAutoFocus(autoFocus: boolean): void {
    this.shouldAutoFocus = autoFocus;
  }

  closeOverlay(): void {
    this.overlays.findOverlay(miniChatOverlay.getFilter())?.dispose();
  }

  private showOverlay(): void {
    const overlay = this.overlays.showOverlayIfNotVisible(miniChatOverlay, {});
    if (!overlay) return;
    this.setOverlayVisible();
    overlay.onClosedEvent.one(() => this.handleClosed());
  }

  @action('Show the mini chat') private setOverlayVisible(): void {
    this.isOverlayVisible = true;
  }

  /** Called whenever the overlay closes, for example because a link has opened a channel. */
  @action('close overlay') private handleClosed(): void {
    this.isOverlayVisible = false;
    this.activeConversationId = undefined;
    this.olderConversationId = undefined;
    this.shouldAutoFocus = false;
    this.keyboard.closeAll();
  }

  /** Opens a conversation. The previous one keeps its head, even if newer ones have pushed it out of the list. */
  @action('Open a conversation in the mini chat')
  private activate(id: string | undefined, { keepsHead = true } = {}): void {
    const before = this.activeConversationId;
    if (before && keepsHead && !this.isListed(before)) this.olderConversationId = before;
    this.activeConversationId = id;
    if (id) this.lastOpenedConversationId = id;
    else this.closeOverlay();
  }

  private findLastConversationId(): string | undefined {
    const last = this.lastOpenedConversationId;
    return last && this.isListed(last) ? last : this.conversations[0]?.conversationId;
  }

  private isListed(id: string): boolean {
    return this.conversations.some(({ conversationId }) => conversationId === id);
  }

  private async handlePPCommand(nick: string): Promise<void> {
    if (!nick || this.features.hasSomeFlagsEnabled([miniChatControlFlag])) return;
    const press = currentPress();
    const userId = await this.users.getUserIdFromNick(nick);
    const conversationId = userId && (await this.conversationService.getConversationId(userId));
    if (!conversationId || this.dispose.disposed) return;
    await press.answer(() => {
      this.setAutoFocus(true);
      return this.openConversation(conversationId);
    });
  }
}

/** Bots can always be written to, although they can't receive private messages. */
function canWriteTo({ otherParticipants: [partner] }: Conversation): boolean {
  return Boolean(partner && (partner.canReceiveMessages || partner.isAppBot || isTolvar(partner)));
}
