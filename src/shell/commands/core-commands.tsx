import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { AllowedServerAccessStore } from '#connection/endpoints/allowed-server-access-store.ts';
import { revertSilenceApp, silenceApp } from '#connection/operations/apps.ts';
import { authAsTolvarUrl, photoVerifyUrl } from '#connection/operations/session.ts';
import { $AllowedServerAccessStore, $AuthenticatedClientService } from '#connection/service-ids.ts';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import type { FeatureService } from '#core/features/feature-service.ts';
import { authenticityFlag } from '#core/features/flags.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $FeatureService, $I18n, $MessageFormatProvider } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { IconGreenCheckMark } from '#ui/icons/green-check-mark-icon.tsx';
import { Box } from '#ui/layout/box.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $CommandService } from '../service-ids.ts';
import type { CommandDefinition, CommandService } from './command-service.ts';
import { coreCommandTexts, silenceMessages } from './core-command-texts.ts';
import { parseSilenceParameter } from './parse-silence-parameter.ts';

/** The commands that every member has, whatever else is loaded. */
export class CoreCommands {
  static readonly inject = [
    $CommandService,
    $AllowedServerAccessStore,
    $AuthenticatedClientService,
    $SnackbarService,
    $I18n,
    $FeatureService,
    $MessageFormatProvider,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    commands: CommandService,
    servers: AllowedServerAccessStore,
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    features: FeatureService,
    formats: MessageFormatProvider,
  ) {
    formats.registerFormatProvider(coreCommandTexts);
    const definitions: readonly CommandDefinition[] = [
      { commandName: 'opendraftbranch', invoke: async () => servers.addAllowedServer('Dev') },
      { commandName: 'openpreviewpanel', invoke: async () => servers.addAllowedServer('Test') },
      { commandName: 'silence', invoke: parameter => this.silenceBots(parameter) },
      { commandName: 'authenticateAsTolvar', invoke: () => this.openTolvarAuthentication() },
      {
        commandName: 'fotoverify',
        invoke: () => this.openPhotoVerification(),
        shouldInvoke: () => !features.hasSomeFlagsEnabled([authenticityFlag]),
      },
    ];
    for (const definition of definitions) this.dispose.track(commands.registerCommand(definition));
  }

  private async silenceBots(parameter: string): Promise<void> {
    const { kind, ...variables } = parseSilenceParameter(parameter);
    const { currentMv3Client: client } = this.connection;
    const answer =
      kind === 'silence'
        ? await client.mutateWithResultPromise(silenceApp, variables)
        : await client.mutateWithResultPromise(revertSilenceApp, variables);
    if (this.dispose.disposed) return;

    const outcome = answer.match({ ok: ({ __typename }) => __typename, error: undefined });
    if (outcome === 'Success') {
      const { text, subtext } = silenceMessages[kind];
      this.snackbars.showSnackbar({
        type: `${kind}Success`,
        text: this.i18n.format(text),
        subtext: this.i18n.format(subtext),
        adornment: (
          <Box mr="minor">
            <IconGreenCheckMark size="large" />
          </Box>
        ),
      });
    } else if (outcome === 'SilenceCommandChannelNotFoundError') {
      this.snackbars.showErrorSnackbarWithDefaults({
        type: 'silenceChannelNotFound',
        subtext: this.i18n.format(silenceMessages.channelNotFound, { channel: variables.channel }),
      });
    } else this.snackbars.showGenericError();
  }

  private async openTolvarAuthentication(): Promise<void> {
    const answer = await this.connection.currentMv3Client.queryWithResultPromise(authAsTolvarUrl, {}, 'network-only');
    if (answer.isOk() && answer.value.__typename === 'PhotoAuthenticatedAsTolvarUrl') openInNewWindow(answer.value.url);
  }

  private async openPhotoVerification(): Promise<void> {
    const answer = await this.connection.currentMv3Client.queryWithResultPromise(photoVerifyUrl, {}, 'network-only');
    if (answer.isOk() && answer.value.__typename === 'PhotoVerifyUrl') openInNewWindow(answer.value.url);
  }
}
