/**
 * Prints how quick the client is, each figure beside a plain baseline of the same run, since machines differ and are
 * busy with other things. It measures, it never fails. `npm run measure list` runs what has "list" in its name.
 */
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { Stage } from './stage.ts';

export interface Figure {
  readonly name: string;
  readonly value: number;
  /** What it must hold on a machine that does nothing else. */
  readonly limit: number;
  readonly baseline: number;
}

/** What a file of this folder exports whose name ends with `.measure.ts`. */
export interface Measurement {
  readonly title: string;
  readonly measure: (stage: Stage) => Promise<readonly Figure[]>;
}

const wanted = process.argv.slice(2);
const files = readdirSync(fileURLToPath(new URL('.', import.meta.url))).filter(
  file => file.endsWith('.measure.ts') && (wanted.length === 0 || wanted.some(word => file.includes(word))),
);
const show = (value: number) => value.toFixed(1).padStart(10);

for (const file of files) {
  const { title, measure }: Measurement = await import(`./${file}`);
  console.log(`\n${title}\n${''.padEnd(60)}      here     limit  baseline`);
  const stage = new Stage(); // nothing of what was measured before runs on beside it
  try {
    for (const { name, value, limit, baseline } of await measure(stage)) {
      console.log(name.padEnd(60) + show(value) + show(limit) + show(baseline));
    }
  } catch (error) {
    console.log(error);
  }
  await stage.close();
}
