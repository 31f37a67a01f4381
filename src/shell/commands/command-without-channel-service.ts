import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { PrimaryDataOf } from '#connection/client/graphql-operation.ts';
import { sendSlashCommand } from '#connection/operations/session.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $CommandService } from '../service-ids.ts';
import type { CommandService } from './command-service.ts';

export type SlashCommandOutcome = PrimaryDataOf<typeof sendSlashCommand>['__typename'];

interface CommandOptions {
  /** Sends the command to the service even if the client could run it itself. */
  readonly disableClientSideCommandHandling?: boolean;
}

/** Error messages by the service's answer to a command. */
const explanations: Partial<Record<SlashCommandOutcome, MessageDescriptor>> = defineTexts({
  SendSlashCommandNotFoundError: {
    id: 'commands.without-channel.not-found',
    de: 'Der Befehl ist aktuell noch nicht verfügbar.',
    en: 'Unfortunately, the command is not yet available.',
  },
  SendSlashCommandNotSupportedError: {
    id: 'commands.without-channel.not-supported',
    de: 'Du musst mit einem Chatraum verbunden sein, um den Befehl auszuführen.',
    en: 'You must be connected to a channel to execute the command.',
  },
});

/** Sends commands to the service when no channel is involved, and shows a message if a command fails. */
export class CommandWithoutChannelService {
  static readonly inject = [lazy($AuthenticatedClientService), $SnackbarService, $I18n, $CommandService] as const;

  constructor(
    private readonly loadConnection: () => Promise<AuthenticatedClientService>,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    private readonly commands: CommandService,
  ) {}

  /**
   * Runs a command. Accepts either its name and parameter, or the whole command with its slash. Rejects with the error if
   * the request fails, and leaves the message to the caller.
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
    if (answer.isError()) return Promise.reject(answer.value);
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
