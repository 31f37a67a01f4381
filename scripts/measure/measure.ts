/**
 * Measures the speed of the client and prints each value next to a simple baseline from the same run, because machines
 * differ. It never fails. `npm run measure list` only runs measurements with "list" in their names.
 */
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { Stage } from './stage.ts';

export interface Figure {
  readonly name: string;
  readonly value: number;
  /** The highest acceptable value on an idle machine. */
  readonly limit: number;
  readonly baseline: number;
}

/** The export of a file in this folder whose name ends with `.measure.ts`. */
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
  const stage = new Stage(); // a new one for each measurement, so that earlier ones don't affect it
  try {
    for (const { name, value, limit, baseline } of await measure(stage)) {
      console.log(name.padEnd(60) + show(value) + show(limit) + show(baseline));
    }
  } catch (error) {
    console.log(error);
  }
  await stage.close();
}
