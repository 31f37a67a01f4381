import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { sendSlashCommand } from '#connection/operations/session.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { declareMessage, type MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { createFormatProvider, type MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $I18n, $MessageFormatProvider } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $CommandService } from '../service-ids.ts';
import type { CommandService } from './command-service.ts';

export type SlashCommandOutcome = PrimaryDataOf<typeof sendSlashCommand>['__typename'];

interface CommandOptions {
  /** Sends also what the client could run itself. */
  readonly disableClientSideCommandHandling?: boolean;
}

const texts = createFormatProvider({
  de: {
    'commands.without-channel.not-found': 'Der Befehl ist aktuell noch nicht verfügbar.',
    'commands.without-channel.not-supported': 'Du musst mit einem Chatraum verbunden sein, um den Befehl auszuführen.',
  },
  en: {
    'commands.without-channel.not-found': 'Unfortunately, the command is not yet available.',
    'commands.without-channel.not-supported': 'You must be connected to a channel to execute the command.',
  },
});

const explanations: Partial<Record<SlashCommandOutcome, MessageDescriptor>> = {
  SendSlashCommandNotFoundError: declareMessage({ id: 'commands.without-channel.not-found' }),
  SendSlashCommandNotSupportedError: declareMessage({ id: 'commands.without-channel.not-supported' }),
};

/** Runs a command where there is no channel to say it in, and tells the member when that didn't work. */
export class CommandWithoutChannelService {
  static readonly inject = [
    $MessageFormatProvider,
    lazy($AuthenticatedClientService),
    $SnackbarService,
    $I18n,
    $CommandService,
  ] as const;

  constructor(
    formats: MessageFormatProvider,
    private readonly loadConnection: () => Promise<AuthenticatedClientService>,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly commands: CommandService,
  ) {
    formats.registerFormatProvider(texts);
  }

  /**
   * Takes a name and its parameter, or the whole command with its slash.
   * Rejects when the service can't be reached; the caller knows what to say then.
   */
  async invokeCommand(
    command: string,
    parameter = '',
    { disableClientSideCommandHandling = false }: CommandOptions = {},
  ): Promise<SlashCommandOutcome> {
    const text = `${command.startsWith('/') ? '' : '/'}${command}${parameter && ` ${parameter}`}`;
    const call = this.commands.tryParseCommandCall(text);
    if (call) {
      if (!disableClientSideCommandHandling && this.commands.shouldInvoke(call)) {
        await this.commands.invokeCommand(call);
        return 'SendSlashCommandSuccess';
      }
      this.commands.invokeListeners(call);
    }

    const { currentMv3Client } = await this.loadConnection();
    const answer = await currentMv3Client.mutate(sendSlashCommand, { event: { command: text.trim() } });
    const { __typename: outcome } = answer.unwrap().primaryData;
    if (outcome !== 'SendSlashCommandSuccess') this.explain(outcome);
    return outcome;
  }

  private explain(outcome: SlashCommandOutcome): void {
    const explanation = explanations[outcome];
    if (explanation) this.snackbars.showGenericError(this.i18n.format(explanation));
    else this.snackbars.showErrorSnackbarWithDefaults({});
  }
}
