import silence from '#shared/sounds/silence.mp3?no-inline';

let unlocked: HTMLAudioElement | undefined;

/** To be called within a press. Safari lets an element play by itself only when a press has played it before. */
export function unlockSounds(): void {
  unlocked = new Audio(silence);
  unlocked.play().catch(() => {});
}

/** Plays a sound, as soon as the member has pressed anything: until then browsers keep a page quiet. */
export async function playSound(url: string): Promise<void> {
  try {
    await new Audio(url).play();
  } catch (error) {
    if (!unlocked || (error as Error).name !== 'NotAllowedError') return;
    unlocked.src = url;
    unlocked.play().catch(() => {});
  }
}
