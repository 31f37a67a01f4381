import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ClientSettingsService } from './client-settings/client-settings-service.ts';
import type { MiniChatSettingsService } from './client-settings/mini-chat-settings-service.ts';
import type { SettingsCommands } from './client-settings/settings-commands.ts';
import type { ThemeSettingsService } from './display/theme/theme-settings-service.ts';
import type { SettingsComponents } from './settings-components.ts';
import type { SettingsViewState } from './settings-view-state.ts';

export const settingsViewId = new ViewId<SettingsViewState>('settings');

export const $ClientSettingsService = defineServiceId<ClientSettingsService>('$ClientSettingsService');
export const $MiniChatSettingsService = defineServiceId<MiniChatSettingsService>('$MiniChatSettingsService');
export const $SettingsCommands = defineServiceId<SettingsCommands>('$SettingsCommands');
export const $ThemeSettingsService = defineServiceId<ThemeSettingsService>('$ThemeSettingsService');
/** The screens that other features show inside their own. */
export const $SettingsComponents = defineServiceId<SettingsComponents>('$SettingsComponents');
