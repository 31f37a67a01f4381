import { SoundEvent } from '#connection/schema.generated.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import friendRequestAccepted from '#shared/sounds/friend_request_accepted.mp3?no-inline';
import newMessageReceived from '#shared/sounds/new_message_received.mp3?no-inline';
import { playSound, unlockSounds } from './play-sound.ts';

/** Events without a file belong to apps, which bring their own sounds. */
const soundFileByEvent: Partial<Record<SoundEvent, string>> = {
  [SoundEvent.NewMessageReceived]: newMessageReceived,
  [SoundEvent.FriendRequestAccepted]: friendRequestAccepted,
};

/** Plays the sounds that the member has switched on. */
export class SoundService {
  static readonly inject = [$ClientSettingsService] as const;

  readonly dispose = Disposable.fn();

  constructor(private readonly settings: ServiceOf<typeof $ClientSettingsService>) {
    const handleClick = () => {
      // It may stop the music on a member's phone, so only those who want sounds get it.
      if (!this.isOn) return;
      stopListening();
      unlockSounds();
    };
    const stopListening = () => window.removeEventListener('click', handleClick, true);
    window.addEventListener('click', handleClick, true);
    this.dispose.track(stopListening);
  }

  playSound(event: SoundEvent): void {
    const file = soundFileByEvent[event];
    if (file && this.settings.isSoundEventEnabled(event)) playSound(file);
  }

  /** For sounds of apps and of the service, which depend on the main switch only. */
  playSoundFromUrl(url: string): void {
    if (this.isOn) playSound(url);
  }

  private get isOn(): boolean {
    return this.settings.enabledSoundEvents.includes(SoundEvent.Global);
  }
}
