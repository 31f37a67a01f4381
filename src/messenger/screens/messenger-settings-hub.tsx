/*
 * Shows the settings menu inside the messenger and decides where a chosen page opens: as a
 * messenger screen if `screens` lists its path, otherwise in the separate settings view.
 */
import { useService } from '#core/container/container-context.ts';
import { currentPress } from '#core/environment/press.ts';
import { $SettingsComponents, type SettingsPath, settingsViewId } from '#settings/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { messengerNavigation } from './messenger-router.ts';

/**
 * Maps settings paths to router paths. `as const` keeps the values as literal types, which
 * `navigate` needs to accept them.
 */
const screens = {
  ContactFilterSettings: 'contactFilterSettings',
  PrivacySettings: 'privacySettings',
  ContactListSettings: 'contactListSettings',
  SoundSettings: 'soundSettings',
  Credits: 'credits',
  MentorSystemSettings: 'mentorSystemSettings',
  MessengerSettings: 'messengerSettings',
} as const;

/** The settings inside the messenger. Pages without a screen here open in the settings' own view. */
export function MessengerSettingsHub() {
  const { Settings } = useService($SettingsComponents);
  const views = useService($ViewService);
  const navigate = messengerNavigation.useNavigate();
  // For example, `SoundSettings` leads to the `soundSettings` screen, while a path missing from
  // the map is passed on to the settings view as it is.
  const open = (path: SettingsPath) => {
    if (path in screens) navigate(screens[path as keyof typeof screens]);
    else currentPress().answer(() => views.openView(settingsViewId.with(state => state.withPath(path))));
  };
  return <Settings navigate={open} />;
}
