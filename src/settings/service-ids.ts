/*
 * Defines the names by which the settings and the rest of the app reach each other: the routes,
 * the id of the view and the ids of the services. The service classes are imported as types only,
 * so using an id doesn't load its implementation. `settingsServices` collects the ids that
 * services.ts binds to classes. `$LoadSettingsPage` is left out there, because the features bind
 * it and not the settings.
 */
import { defineServiceId } from '#core/container/service-id.ts';
import { ViewId } from '#core/modules/view-id.ts';
import type { ClientSettingsService } from './client-settings/client-settings-service.ts';
import type { MiniChatSettingsService } from './client-settings/mini-chat-settings-service.ts';
import type { SettingsCommands } from './client-settings/settings-commands.ts';
import type { ContactFilterSettingsService } from './contact-filter/contact-filter-settings-service.ts';
import type { MessageLayoutSettingsService } from './display/message-layout/message-layout-settings-service.ts';
import type { MessageRenderMode } from './display/message-layout/message-look.ts';
import type { ThemeSettingsService } from './display/theme/theme-settings-service.ts';
import type { SettingsComponents } from './settings-components.tsx';
import type { SettingsPage } from './settings-page.ts';
import type { SettingsViewState } from './settings-view-state.ts';
import type { TanSystemService } from './tan/tan-system-service.ts';

/**
 * Passed on so that other modules can import these types together with the ids.
 */
export type { MessageRenderMode, SettingsPage };

interface ChannelParams {
  /**
   * Optional, so these screens can also be opened without naming a channel.
   */
  readonly channelName?: string;
}

/**
 * The settings screens with their parameters. Addresses, commands and other features use these names. Features add
 * their own screens by declaration merging.
 */
export interface SettingsRoutes {
  /**
   * `undefined` means that the screen takes no parameters.
   */
  Overview: undefined;
  AccountSettings: undefined;
  Credits: undefined;
  ChannelSettings: undefined;
  /**
   * Shows the same screen as `ChannelSettings`. The separate path allows it another icon and
   * another way of closing.
   */
  ChannelSettingsOpenedByChannel: undefined;
  MacroBoxSettings: undefined;
  ContactListSettings: undefined;
  MessengerSettings: undefined;
  ContactFilterSettings: undefined;
  SoundSettings: undefined;
  MentorSystemSettings: undefined;
  PrivacySettings: undefined;
  ChangePassword: undefined;
  Subscriptions: undefined;
  ChangeNickname: undefined;
  DisplaySettings: undefined;
  ChannelListSettings: undefined;
  MurvelAccessSettings: ChannelParams;
  MurvelTransferHistory: ChannelParams;
}

/**
 * Includes the screens that features merge into `SettingsRoutes`, so it can hold more paths than
 * the settings' own pages cover.
 */
export type SettingsPath = keyof SettingsRoutes;
/**
 * The router, the navigation item and the closing of the view all refer to this one id, so it must
 * not be created a second time.
 */
export const settingsViewId = new ViewId<SettingsViewState>('settings');

/**
 * The type parameter ties each id to its class, so that code asking for the id gets the matching
 * type.
 */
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
/** Bound by each feature that adds a page to the settings. Called when the settings are opened. */
export const $LoadSettingsPage = defineServiceId<() => Promise<SettingsPage>>('$LoadSettingsPage');
/** Provides the settings screens that other features show inside their own. */
export const $SettingsComponents = defineServiceId<SettingsComponents>('$SettingsComponents');

/** The services that the settings module provides. */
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
