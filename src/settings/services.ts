import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ClientSettingsService } from './client-settings/client-settings-service.ts';
import { MiniChatSettingsService } from './client-settings/mini-chat-settings-service.ts';
import { SettingsCommands } from './client-settings/settings-commands.ts';
import { ContactFilterSettingsService } from './contact-filter/contact-filter-settings-service.ts';
import { MessageLayoutSettingsService } from './display/message-layout/message-layout-settings-service.ts';
import { ThemeSettingsService } from './display/theme/theme-settings-service.ts';
import {
  $ClientSettingsService,
  $ContactFilterSettingsService,
  $MessageLayoutSettingsService,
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
        $ContactFilterSettingsService,
        $MessageLayoutSettingsService,
        $SettingsComponents,
        $SettingsCommands,
        $ClientSettingsService,
        $ThemeSettingsService,
        $MiniChatSettingsService,
      },
      {
        $ContactFilterSettingsService: loggedInScope.toSingleton(ContactFilterSettingsService),
        $MessageLayoutSettingsService: loggedInScope.toSingleton(MessageLayoutSettingsService),
        $SettingsComponents: loggedInScope.toSingletonAutostart(SettingsComponents),
        $SettingsCommands: loggedInScope.toSingletonAutostart(SettingsCommands),
        $ClientSettingsService: loggedInScope.toSingleton(ClientSettingsService),
        $ThemeSettingsService: loggedInScope.toSingletonAutostart(ThemeSettingsService),
        $MiniChatSettingsService: loggedInScope.toSingletonAutostart(MiniChatSettingsService),
      },
    );
  },
};
