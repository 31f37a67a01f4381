/*
 * Draws one switch for all sounds and, while that is on, one for each single sound. The switches
 * hold no state here: they read `enabledSoundEvents` from the settings service, and a change goes
 * back to that service. A failed save shows a generic error.
 */
import { SoundEvent } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $ClientSettingsService } from '../service-ids.ts';
import { soundTexts } from './sound-texts.ts';

/**
 * The order here is the order on the screen. `SoundEvent.Global` is not listed, because its switch
 * stands in a group of its own and decides whether this list is shown.
 */
const sounds = [
  {
    event: SoundEvent.FriendRequestAccepted,
    caption: soundTexts.friendRequestAccepted,
    info: soundTexts.friendRequestAcceptedSubtitle,
  },
  { event: SoundEvent.NewMessageReceived, caption: soundTexts.newMessage, info: soundTexts.newMessageSubtitle },
  {
    event: SoundEvent.EngagementSystemApp,
    caption: soundTexts.engagementSystemApp,
    info: soundTexts.engagementSystemAppSubtitle,
  },
  { event: SoundEvent.VipApp, caption: soundTexts.vipApp, info: soundTexts.vipAppSubtitle },
];

/** Switches the sounds of the client. The single sounds keep their settings while all sounds are off. */
export const SoundSettings = createInjectedComponent(
  { name: 'SoundSettings', inject: { i18n: $I18n, settings: $ClientSettingsService, snackbars: $SnackbarService } },
  function SoundSettings({ i18n, settings, snackbars }) {
    const logEvent = useLogEvent();
    // An event that is missing from the list is off.
    const isOn = (event: SoundEvent) => settings.enabledSoundEvents.includes(event);
    // Takes the event first and returns the handler for its switch, so all switches share one way
    // of saving.
    const updateSoundEvents = (event: SoundEvent) => (on: boolean) => {
      // Logged before saving, so the log also holds changes that then fail. Turning a sound on
      // logs its event value followed by `_Activated`.
      logEvent('Settings_Sounds', `${event}_${on ? 'Activated' : 'Deactivated'}`);
      const saved = on ? settings.enableSoundEvent(event) : settings.disableSoundEvent(event);
      // The handler doesn't wait for the save. The rejection is caught here because nothing else
      // would handle it.
      saved.catch(() => snackbars.showGenericError());
    };
    return (
      <ScrollView size="full" pb="xxxlarge">
        <ListGroup title={i18n.format(soundTexts.title)}>
          <SwitchListItem
            caption={i18n.format(soundTexts.global)}
            checked={isOn(SoundEvent.Global)}
            onChange={updateSoundEvents(SoundEvent.Global)}
          />
        </ListGroup>
        {isOn(SoundEvent.Global) && (
          <ListGroup>
            {sounds.map(({ event, caption, info }) => (
              <SwitchListItem
                key={event}
                caption={i18n.format(caption)}
                additionalInfo={i18n.format(info)}
                checked={isOn(event)}
                onChange={updateSoundEvents(event)}
              />
            ))}
          </ListGroup>
        )}
      </ScrollView>
    );
  },
);
