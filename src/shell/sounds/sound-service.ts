import { SoundEvent } from '#connection/schema.generated.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import friendRequestAccepted from '#shared/sounds/friend_request_accepted.mp3?no-inline';
import newMessageReceived from '#shared/sounds/new_message_received.mp3?no-inline';

/** Apps bring their own sounds; the settings only tell them whether to be heard. */
const soundFileByEvent: Partial<Record<SoundEvent, string>> = {
  [SoundEvent.NewMessageReceived]: newMessageReceived,
  [SoundEvent.FriendRequestAccepted]: friendRequestAccepted,
};

/** Plays what the member wants to hear. */
export class SoundService {
  static readonly inject = [$ClientSettingsService] as const;

  constructor(private readonly settings: ServiceOf<typeof $ClientSettingsService>) {}

  playSound(event: SoundEvent): void {
    const file = soundFileByEvent[event];
    if (file && this.settings.isSoundEventEnabled(event)) play(file);
  }

  /** For sounds of apps and of the service, which have no switch of their own. */
  playSoundFromUrl(url: string): void {
    if (this.settings.enabledSoundEvents.includes(SoundEvent.Global)) play(url);
  }
}

function play(url: string): void {
  // Browsers keep a page quiet until it has been pressed for the first time.
  new Audio(url).play().catch(() => {});
}
