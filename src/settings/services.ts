import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ClientSettingsService } from './client-settings/client-settings-service.ts';
import { MiniChatSettingsService } from './client-settings/mini-chat-settings-service.ts';
import { SettingsCommands } from './client-settings/settings-commands.ts';
import { ThemeSettingsService } from './display/theme/theme-settings-service.ts';
import {
  $ClientSettingsService,
  $MiniChatSettingsService,
  $SettingsCommands,
  $SettingsComponents,
  $ThemeSettingsService,
} from './service-ids.ts';
import { SettingsComponents } from './settings-components.ts';

export const settingsModuleChunk = {
  registerServices({ loggedInScope }: Mv3Container): void {
    bindServiceIds(
      {
        $SettingsComponents,
        $SettingsCommands,
        $ClientSettingsService,
        $ThemeSettingsService,
        $MiniChatSettingsService,
      },
      {
        $SettingsComponents: loggedInScope.toSingletonAutostart(SettingsComponents),
        $SettingsCommands: loggedInScope.toSingletonAutostart(SettingsCommands),
        $ClientSettingsService: loggedInScope.toSingleton(ClientSettingsService),
        $ThemeSettingsService: loggedInScope.toSingletonAutostart(ThemeSettingsService),
        $MiniChatSettingsService: loggedInScope.toSingletonAutostart(MiniChatSettingsService),
      },
    );
  },
};
