import { createViewRouter } from '#shell/views/view-router.tsx';
import { settingsViewId } from './service-ids.ts';

interface ChannelParams {
  readonly channelName?: string;
}

/** The screens of the settings, as addresses, commands and other features name them. */
interface SettingsRoutes {
  Overview: undefined;
  AccountSettings: undefined;
  Credits: undefined;
  ChannelSettings: undefined;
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
  PicoraSettings: undefined;
}

export type SettingsPath = keyof SettingsRoutes;

export const { Router, useNavigate, useParams, useRouter } = createViewRouter<SettingsRoutes>(settingsViewId);
