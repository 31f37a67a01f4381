import silence from '#shared/sounds/silence.mp3?no-inline';

let unlocked: HTMLAudioElement | undefined;

/** Has to be called within a press. Safari lets an element play later only if a press has played it before. */
export function unlockSounds(): void {
  unlocked = new Audio(silence);
  unlocked.play().catch(() => {});
}

/** Plays a sound. Browsers keep the page quiet until the member has pressed something. */
export async function playSound(url: string): Promise<void> {
  try {
    await new Audio(url).play();
  } catch (error) {
    if (!unlocked || (error as Error).name !== 'NotAllowedError') return;
    unlocked.src = url;
    unlocked.play().catch(() => {});
  }
}
