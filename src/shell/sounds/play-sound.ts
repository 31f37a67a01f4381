import silence from '#shared/sounds/silence.mp3?no-inline';

let unlocked: HTMLAudioElement | undefined;

/**
 * Must be called during a press. Safari only lets an audio element play later if it has been played during a press
 * before.
 */
export function unlockSounds(): void {
  unlocked = new Audio(silence);
  unlocked.play().catch(() => {});
}

/** Plays a sound. Browsers block it until the member has pressed something on the page. */
export async function playSound(url: string): Promise<void> {
  try {
    await new Audio(url).play();
  } catch (error) {
    if (!unlocked || (error as Error).name !== 'NotAllowedError') return;
    unlocked.src = url;
    unlocked.play().catch(() => {});
  }
}
