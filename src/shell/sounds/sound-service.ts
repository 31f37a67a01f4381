import { SoundEvent } from '#connection/schema.generated.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $ClientSettingsService } from '#settings/service-ids.ts';
import friendRequestAccepted from '#shared/sounds/friend_request_accepted.mp3?no-inline';
import newMessageReceived from '#shared/sounds/new_message_received.mp3?no-inline';
import { playSound, unlockSounds } from './play-sound.ts';

/** Events without a file belong to apps, which play their own sounds. */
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
      // Playing a sound may stop the music on the member's phone, so this is only done if sounds are switched on.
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

  /** Plays a sound of an app or of the service. It only depends on the main switch for sounds. */
  playSoundFromUrl(url: string): void {
    if (this.isOn) playSound(url);
  }

  private get isOn(): boolean {
    return this.settings.enabledSoundEvents.includes(SoundEvent.Global);
  }
}
