import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ClientSettingsService } from './client-settings/client-settings-service.ts';
import type { MiniChatSettingsService } from './client-settings/mini-chat-settings-service.ts';
import type { SettingsCommands } from './client-settings/settings-commands.ts';
import type { ContactFilterSettingsService } from './contact-filter/contact-filter-settings-service.ts';
import type { MessageLayoutSettingsService } from './display/message-layout/message-layout-settings-service.ts';
import type { MessageRenderMode } from './display/message-layout/message-look.ts';
import type { ThemeSettingsService } from './display/theme/theme-settings-service.ts';
import type { SettingsComponents } from './settings-components.ts';
import type { SettingsPath } from './settings-router.ts';
import type { SettingsViewState } from './settings-view-state.ts';
import type { TanSystemService } from './tan/tan-system-service.ts';

export type { MessageRenderMode, SettingsPath };
export const settingsViewId = new ViewId<SettingsViewState>('settings');

export const $ClientSettingsService = defineServiceId<ClientSettingsService>('$ClientSettingsService');
export const $MiniChatSettingsService = defineServiceId<MiniChatSettingsService>('$MiniChatSettingsService');
export const $SettingsCommands = defineServiceId<SettingsCommands>('$SettingsCommands');
export const $TanSystemService = defineServiceId<TanSystemService>('$TanSystemService');
export const $ThemeSettingsService = defineServiceId<ThemeSettingsService>('$ThemeSettingsService');
export const $MessageLayoutSettingsService = defineServiceId<MessageLayoutSettingsService>(
  '$MessageLayoutSettingsService',
);
export const $ContactFilterSettingsService = defineServiceId<ContactFilterSettingsService>(
  '$ContactFilterSettingsService',
);
/** The screens that other features show inside their own. */
export const $SettingsComponents = defineServiceId<SettingsComponents>('$SettingsComponents');

/** What the module of the settings brings. */
export const settingsServices = {
  $ClientSettingsService,
  $ContactFilterSettingsService,
  $MessageLayoutSettingsService,
  $MiniChatSettingsService,
  $SettingsCommands,
  $SettingsComponents,
  $TanSystemService,
  $ThemeSettingsService,
};
