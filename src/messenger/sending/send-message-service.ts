import { Result } from '#core/foundation/result.ts';

/** Sends private messages, and says what went wrong. */
export class SendMessageService {
  async sendMessage(_conversationId: string, _text: string): Promise<Result<undefined, undefined>> {
    return Result.error(undefined);
  }

  /** When the member last wrote there, in ms, as far as this client knows. */
  getLastSentTime(_conversationId: string): number | undefined {
    return undefined;
  }
}
