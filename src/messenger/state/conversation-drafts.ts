import type { EditorState } from 'lexical';
import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { unsentPictures } from '../pictures/unsent-pictures.ts';
import { unsentMessages } from '../sending/unsent-messages.ts';

interface DraftInput {
  /** Restores a text that couldn't be sent, if the field is empty. Returns true on success. */
  restoreText(text: EditorState): boolean;
  focus(): void;
}

/**
 * Unsent texts by member and conversation. They remain if the session ends unexpectedly. A logout by the member deletes
 * them.
 */
const drafts = new Map<string, EditorState>();

/** Stores unsent texts, including their mentions and smileys. */
export class ConversationDrafts {
  static readonly inject = [$UserService, $AuthService] as const;

  readonly dispose = Disposable.fn();

  private readonly inputs = new Map<string, DraftInput>();
  private isLoggingOut = false;

  constructor(
    private readonly users: UserService,
    auth: AuthService,
  ) {
    this.dispose.track(
      auth.onBeforeVoluntaryLogout.sub(() => {
        this.isLoggingOut = true;
        drafts.clear();
        unsentMessages.clear();
        unsentPictures.clear();
      }),
    );
  }

  get(conversationId: string): EditorState | undefined {
    return drafts.get(this.keyFor(conversationId));
  }

  /** Undefined deletes the draft. */
  set(conversationId: string, text: EditorState | undefined): void {
    if (text && !this.isLoggingOut) drafts.set(this.keyFor(conversationId), text);
    else drafts.delete(this.keyFor(conversationId));
  }

  registerInput(conversationId: string, input: DraftInput): Disposable {
    this.inputs.set(conversationId, input);
    return {
      dispose: () => {
        if (this.inputs.get(conversationId) === input) this.inputs.delete(conversationId);
      },
    };
  }

  /** Focuses the field of an open conversation. A conversation that is about to open focuses its field itself. */
  focusInput(conversationId: string): void {
    this.inputs.get(conversationId)?.focus();
  }

  /** Restores a refused text. Returns false if that isn't possible; the text is still in the input history then. */
  restoreText(conversationId: string, text: EditorState): boolean {
    const input = this.inputs.get(conversationId);
    if (input) return input.restoreText(text);
    if (this.get(conversationId)) return false;
    this.set(conversationId, text);
    return true;
  }

  private keyFor(conversationId: string): string {
    return `${this.users.currentUser?.id} ${conversationId}`;
  }
}
