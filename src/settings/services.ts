/*
 * Binds the ids from service-ids.ts to the classes that implement them. Unlike that file, this one
 * imports the classes as values, so loading it loads their code as well. A new service needs its
 * id in `settingsServices` and a binding here under the same key.
 */
import { bindServiceIds } from '#core/container/binding-scope.ts';
import type { Mv3Container } from '#core/container/mv3-container.ts';
import { ClientSettingsService } from './client-settings/client-settings-service.ts';
import { MiniChatSettingsService } from './client-settings/mini-chat-settings-service.ts';
import { SettingsCommands } from './client-settings/settings-commands.ts';
import { ContactFilterSettingsService } from './contact-filter/contact-filter-settings-service.ts';
import { MessageLayoutSettingsService } from './display/message-layout/message-layout-settings-service.ts';
import { ThemeSettingsService } from './display/theme/theme-settings-service.ts';
import { settingsServices } from './service-ids.ts';
import { SettingsComponents } from './settings-components.tsx';
import { TanSystemService } from './tan/tan-system-service.ts';

/**
 * Takes only the logged-in scope from the container, so all of these services are bound there.
 */
export function registerServices({ loggedInScope }: Mv3Container): void {
  // Five of the eight bindings use the autostart variant. The client, contact filter and message
  // layout settings are plain singletons.
  bindServiceIds(settingsServices, {
    $ClientSettingsService: loggedInScope.toSingleton(ClientSettingsService),
    $ContactFilterSettingsService: loggedInScope.toSingleton(ContactFilterSettingsService),
    $MessageLayoutSettingsService: loggedInScope.toSingleton(MessageLayoutSettingsService),
    $MiniChatSettingsService: loggedInScope.toSingletonAutostart(MiniChatSettingsService),
    $SettingsCommands: loggedInScope.toSingletonAutostart(SettingsCommands),
    $SettingsComponents: loggedInScope.toSingletonAutostart(SettingsComponents),
    $TanSystemService: loggedInScope.toSingletonAutostart(TanSystemService),
    $ThemeSettingsService: loggedInScope.toSingletonAutostart(ThemeSettingsService),
  });
}
