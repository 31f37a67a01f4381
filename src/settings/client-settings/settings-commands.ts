/*
 * Registers commands that open pages of the settings view. The tan command is registered on
 * construction, while the two for access to Murvels wait until their feature flag is enabled. The
 * registrations and the wait for the flag are tracked by dispose, so they end together with this
 * object.
 */
import { watchTruthyOnce } from '#core/container/reactions.ts';
import type { FeatureService } from '#core/feature-flags/feature-service.ts';
import { newAppMurvelTransferFlag } from '#core/feature-flags/flags.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $FeatureService } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import { settingsViewId } from '../service-ids.ts';

/** Opens two settings pages by command: the second factor, and access to the member's Murvels. */
export class SettingsCommands {
  static readonly inject = [$CommandService, $ViewService, $FeatureService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly commands: CommandService,
    private readonly views: ViewService,
    features: FeatureService,
  ) {
    // The parameter has to be exactly settings or status, apart from case and surrounding spaces:
    // " Status " opens the page, "status 1" doesn't.
    this.dispose.track(
      commands.registerCommand({
        commandName: 'tan',
        // The same command also takes codes. Those are handled by the service.
        shouldInvoke: parameter => /^(settings|status)$/i.test(parameter.trim()),
        invoke: async () => void views.openView(settingsViewId.with(state => state.withPath('AccountSettings'))),
      }),
    );
    // fireImmediately covers a flag that is already enabled on construction.
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Add commands for the access to Murvels', fireImmediately: true },
        () => features.getState(newAppMurvelTransferFlag).isEnabled,
        () => this.addCommands(),
      ),
    );
  }

  private addCommands(): void {
    const add = (commandName: string, toParams: (parameter: string) => object | undefined) =>
      this.dispose.track(
        this.commands.registerCommand({ commandName, invoke: async text => this.openMurvelAccess(toParams(text)) }),
      );
    // Passes the text after the command to the page as the channel name. The command below opens
    // the same page without params.
    add('murvelzugriff', channelName => ({ channelName }));
    add('murvelaccount', () => undefined);
  }

  private openMurvelAccess(params?: object): void {
    this.views.openView(settingsViewId.with(state => state.withConfig({ path: 'MurvelAccessSettings', params })));
  }
}
