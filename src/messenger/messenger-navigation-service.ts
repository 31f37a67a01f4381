import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { getUserIdFromNick } from '#connection/operations/user-data.ts';
import { $AuthenticatedClientService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { currentPress } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import type { DeepLinkingService } from '#shell/deep-links/deep-linking-service.ts';
import { $CommandService, $DeepLinkingService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $ConversationDrafts, $MessengerConversationService, messengerViewId } from './service-ids.ts';
import type { ConversationDrafts } from './state/conversation-drafts.ts';
import type { MessengerConversationService } from './state/messenger-conversation-service.ts';

const texts = defineTexts({
  notOpened: {
    id: 'messenger.conversation.open.error',
    de: 'Das Gespräch konnte nicht geöffnet werden.',
    en: "The conversation couldn't be opened.",
  },
  notFound: {
    id: 'messenger.conversation.open.not-found',
    de: 'Das Mitglied wurde nicht gefunden.',
    en: "The member couldn't be found.",
  },
  withSelf: {
    id: 'messenger.conversation.open.with-self',
    de: 'Du kannst kein Gespräch mit dir selbst öffnen.',
    en: 'You cannot open a conversation with yourself.',
  },
});

/** Opens conversations for other features, by command and by link. */
export class MessengerNavigationService {
  static readonly inject = [
    $AuthenticatedClientService,
    $ViewService,
    $DeepLinkingService,
    $CommandService,
    $SnackbarService,
    $UserService,
    $I18n,
    $MessengerConversationService,
    $ConversationDrafts,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly views: ViewService,
    deepLinks: DeepLinkingService,
    commands: CommandService,
    private readonly snackbars: SnackbarService,
    private readonly users: UserService,
    private readonly i18n: I18n,
    private readonly conversations: MessengerConversationService,
    private readonly drafts: ConversationDrafts,
  ) {
    const invoke = async (parameter: string) => {
      const nick = parameter.trim();
      if (nick) await this.openConversationFromCommand(nick);
      else this.views.openViewAsOverlay(messengerViewId);
    };
    // "/p Nick: text" sends a message and is handled by the service
    const shouldInvoke = (parameter: string) => !parameter.includes(':');
    this.dispose.track([
      commands.registerCommand({ commandName: 'm', invoke, shouldInvoke }) ?? Disposable.empty,
      commands.registerCommand({ commandName: 'p', invoke, shouldInvoke }) ?? Disposable.empty,
      commands.registerCommand({ commandName: 'messenger', invoke }) ?? Disposable.empty,
    ]);
    this.dispose.track(
      deepLinks.registerDeeplinkHandler((type, conversationId) => {
        if (type === 'Conversation' && conversationId) this.openConversation(conversationId, false, false);
      }),
    );
  }

  openConversation(conversationId: string, autoFocus = false, asOverlay = true): void {
    const request = messengerViewId.with(state =>
      state.withConversation({ conversationId, autoFocus, initialView: true }),
    );
    if (asOverlay) this.views.openViewAsOverlay(request);
    else this.views.openView(request);
    if (autoFocus) this.drafts.focusInput(conversationId);
  }

  /**
   * Finds the conversation with a member. `onFound` isn't called if the member has done something else in the meantime.
   */
  async getConversationByUserId(userId: string, onFound: (conversationId: string) => void): Promise<void> {
    const press = currentPress();
    const conversationId = await this.conversations.getConversationId(userId);
    if (this.dispose.disposed) return;
    if (conversationId) press.answer(() => onFound(conversationId));
    else console.error(`No conversation with the member ${userId}`);
  }

  openConversationByUserId(userId: string, autoFocus = false): Promise<void> {
    return this.getConversationByUserId(userId, id => this.openConversation(id, autoFocus));
  }

  async openConversationByNick(nick: string): Promise<void> {
    const press = currentPress();
    const userId = await this.users.getUserIdFromNick(nick);
    if (userId && !this.dispose.disposed) await press.answer(() => this.openConversationByUserId(userId));
  }

  openContactFilterSettings(): void {
    this.views.openViewAsOverlay(messengerViewId.with(state => state.withPath('contactFilterSettings')));
  }

  /** Opens a conversation by command. Shows an error if that isn't possible. */
  private async openConversationFromCommand(nick: string): Promise<void> {
    const press = currentPress();
    const result = await this.connection.currentMv3Client.queryWithResultPromise(getUserIdFromNick, { nick });
    if (this.dispose.disposed) return;
    if (!result.isOk()) this.snackbars.showGenericError();
    else if (!result.value) this.showError('userNotFound', texts.notFound);
    else if (this.users.isCurrentUser(result.value.id)) this.showError('invalidUser', texts.withSelf);
    else {
      const { id } = result.value;
      await press.answer(() => this.openConversationByUserId(id, true));
    }
  }

  private showError(type: string, reason: MessageDescriptor): void {
    this.snackbars.showErrorSnackbarWithDefaults({
      type,
      text: this.i18n.format(texts.notOpened),
      subtext: this.i18n.format(reason),
    });
  }
}
