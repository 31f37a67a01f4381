/*
 * Computes each sound as 16-bit mono samples and pipes them to `lame`, which writes one MP3 file
 * per entry of `sounds`. `play` mixes the notes of a sound, and `strike` gives the value of one
 * note at one moment.
 */
import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

/*
 * Makes the sounds beside this file, with `lame` on the path:
 *   npx tsx src/shared/sounds/make-sounds.ts
 */

const SAMPLE_RATE = 32_000;
const LOUDNESS = 0.5;

interface Note {
  /** In seconds. */
  readonly at: number;
  /** In Hz. */
  readonly pitch: number;
  readonly volume?: number;
}

/** The partials of a struck wooden bar. The higher ones fade faster. */
const partials = [
  { ratio: 1, volume: 1, decay: 0.16 },
  { ratio: 2, volume: 0.18, decay: 0.1 },
  { ratio: 3.93, volume: 0.22, decay: 0.035 },
];
const ATTACK = 0.004;

const sounds: Readonly<Record<string, readonly Note[]>> = {
  new_message_received: [
    { at: 0, pitch: 783.99, volume: 0.8 },
    { at: 0.09, pitch: 1174.66 },
  ],
  friend_request_accepted: [
    { at: 0, pitch: 523.25, volume: 0.8 },
    { at: 0.11, pitch: 659.26, volume: 0.85 },
    { at: 0.22, pitch: 783.99, volume: 0.9 },
    { at: 0.36, pitch: 1046.5 },
  ],
  silence: [],
};

// Runs while the module loads, so the constants that `play` and `strike` use must stand above it.
for (const [name, notes] of Object.entries(sounds)) {
  const file = fileURLToPath(new URL(`${name}.mp3`, import.meta.url));
  const format = ['-r', '-s', `${SAMPLE_RATE / 1000}`, '--bitwidth', '16', '--signed', '--little-endian', '-m', 'm'];
  execFileSync('lame', [...format, '--silent', '-b', '56', '-t', '-', file], { input: play(notes) });
}

function play(notes: readonly Note[]): Buffer {
  // The last note sets the length, so notes must be in order of time. One that starts at 0.36 s
  // gives 1.06 s, or 33,920 samples of two bytes.
  const last = notes.at(-1);
  const length = last ? last.at + 0.7 : 0.1;
  const samples = Buffer.alloc(2 * Math.round(length * SAMPLE_RATE));
  for (let index = 0; index < samples.length / 2; index++) {
    const time = index / SAMPLE_RATE;
    const fadeOut = Math.min(1, (length - time) / 0.1);
    const level = notes.reduce((sum, note) => sum + strike(note, time - note.at), 0);
    // `tanh` keeps overlapping notes between -1 and 1, so that the result stays within 16 bits.
    samples.writeInt16LE(Math.round(0x7fff * LOUDNESS * fadeOut * Math.tanh(level)), 2 * index);
  }
  return samples;
}

function strike({ pitch, volume = 1 }: Note, time: number): number {
  if (time < 0) return 0;
  // Rises from zero within 4 ms, because a sudden start would click.
  const attack = Math.min(1, time / ATTACK);
  const wave = partials.reduce(
    (sum, partial) =>
      sum + partial.volume * Math.exp(-time / partial.decay) * Math.sin(2 * Math.PI * pitch * partial.ratio * time),
    0,
  );
  return attack * volume * wave;
}
