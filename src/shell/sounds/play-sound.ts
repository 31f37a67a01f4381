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

/**
 * Plays a sound until it ends or the signal is aborted. Resolves afterwards. Browsers block sounds until the member has
 * pressed something on the page.
 */
export async function playSound(url: string, signal?: AbortSignal): Promise<void> {
  try {
    await playToEnd(new Audio(url), signal);
  } catch (error) {
    if (!unlocked || (error as Error).name !== 'NotAllowedError') return;
    unlocked.src = url;
    await playToEnd(unlocked, signal).catch(() => {});
  }
}

async function playToEnd(sound: HTMLAudioElement, signal?: AbortSignal): Promise<void> {
  const stop = () => sound.pause();
  signal?.addEventListener('abort', stop);
  try {
    await sound.play();
    await new Promise(resolve => {
      // "emptied" is sent when the element gets another sound
      for (const type of ['ended', 'pause', 'emptied', 'error']) sound.addEventListener(type, resolve, { once: true });
    });
  } finally {
    signal?.removeEventListener('abort', stop);
  }
}
