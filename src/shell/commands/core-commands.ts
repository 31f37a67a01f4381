import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import type { AllowedServerAccessStore } from '#connection/endpoints/allowed-server-access-store.ts';
import { $AllowedServerAccessStore, $AuthenticatedClientService } from '#connection/service-ids.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { authenticityFlag } from '#core/feature-flags/flags.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $FeatureService, $I18n } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $CommandService } from '../service-ids.ts';
import type { CommandDefinition, CommandService } from './command-service.ts';
import type { CoreCommandActions } from './core-command-actions.tsx';

/** Registers the commands that are available to every member, regardless of the loaded features. */
export class CoreCommands {
  static readonly inject = [
    $CommandService,
    $AllowedServerAccessStore,
    $AuthenticatedClientService,
    $SnackbarService,
    $I18n,
    $FeatureService,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    commands: CommandService,
    servers: AllowedServerAccessStore,
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    features: FeatureService,
  ) {
    const definitions: readonly CommandDefinition[] = [
      { commandName: 'opendraftbranch', invoke: async () => servers.addAllowedServer('Dev') },
      { commandName: 'openpreviewpanel', invoke: async () => servers.addAllowedServer('Test') },
      { commandName: 'silence', invoke: parameter => this.run(actions => actions.silenceBots(parameter)) },
      { commandName: 'authenticateAsTolvar', invoke: () => this.run(actions => actions.openTolvarAuthentication()) },
      {
        commandName: 'fotoverify',
        invoke: () => this.run(actions => actions.openPhotoVerification()),
        shouldInvoke: () => !features.hasSomeFlagsEnabled([authenticityFlag]),
      },
    ];
    for (const definition of definitions) this.dispose.track(commands.registerCommand(definition));
  }

  /** Loads the implementation on first use, because few members ever need it. */
  private async run(act: (actions: CoreCommandActions) => Promise<void>): Promise<void> {
    try {
      const { CoreCommandActions } = await import('./core-command-actions.tsx');
      const { connection, snackbars, i18n, dispose } = this;
      if (!dispose.disposed) await act(new CoreCommandActions(connection, snackbars, i18n, dispose));
    } catch {
      if (!this.dispose.disposed) this.snackbars.showGenericError();
    }
  }
}
