import type { Disposable } from '#core/foundation/disposable.ts';
import { playSound } from '#shell/sounds/play-sound.ts';

const MOST_SOUNDS_AT_ONCE = 4;

interface AppSounds {
  readonly end: AbortController;
  count: number;
}

/** Plays the sounds of apps made by members. Each app can play a few at once, and they end with the app. */
export class UserAppSounds implements Disposable {
  private readonly playing = new Map<string, AppSounds>();

  async play(appId: string, url: string): Promise<void> {
    const sounds = this.playing.get(appId) ?? { end: new AbortController(), count: 0 };
    if (sounds.count === MOST_SOUNDS_AT_ONCE) return;
    this.playing.set(appId, sounds);
    sounds.count++;
    await playSound(url, sounds.end.signal);
    sounds.count--;
  }

  /** Called when an app is closed. */
  endFor(appId: string): void {
    this.playing.get(appId)?.end.abort();
    this.playing.delete(appId);
  }

  dispose(): void {
    for (const appId of [...this.playing.keys()]) this.endFor(appId);
  }
}
