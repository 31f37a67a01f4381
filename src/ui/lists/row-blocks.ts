/**
 * Number of rows in a block. Lists that drop old rows should drop this many at a time, so that whole blocks are
 * removed.
 */
export const rowsPerBlock = 20;

export interface DockedListItem {
  /** Must stay the same for as long as the item is in the list. */
  readonly uniqueKey: string;
  /** Marks the member's own messages, which are shown at once even while the member presses or scrolls the list. */
  readonly isOwn?: boolean;
}

export interface RowBlock<Item extends DockedListItem = DockedListItem> {
  readonly id: number;
  readonly items: readonly Item[];
}

/** Consecutive rows from `start` up to, but not including, `end` that are in the same block or in none yet. */
interface Run {
  id: number | undefined;
  start: number;
  end: number;
}

const sizeOf = ({ start, end }: Run) => end - start;

/**
 * Splits a list into blocks. Rows stay in their block for as long as possible, and a block without changes stays the
 * same object, so it isn't rendered again.
 */
export class RowBlocks<Item extends DockedListItem> {
  private blocks: readonly RowBlock<Item>[] = [];
  private readonly blockIds = new Map<string, number>();
  private lastId = 0;

  findBlockId(uniqueKey: string): number | undefined {
    return this.blockIds.get(uniqueKey);
  }

  cut(items: readonly Item[]): readonly RowBlock<Item>[] {
    const known = new Map(this.blocks.map(block => [block.id, block]));
    const blocks = this.settle(keepTogether(this.findRuns(items))).map(({ id, start, end }) => {
      const before = known.get(id!);
      const isSame = before?.items.length === end - start && before.items.every((item, i) => item === items[start + i]);
      return isSame ? before : { id: id!, items: items.slice(start, end) };
    });
    if (blocks.length === this.blocks.length && blocks.every((block, index) => block === this.blocks[index])) {
      return this.blocks;
    }
    this.remember(blocks);
    return blocks;
  }

  private findRuns(items: readonly Item[]): Run[] {
    const runs: Run[] = [];
    for (const [index, { uniqueKey }] of items.entries()) {
      const id = this.blockIds.get(uniqueKey);
      const last = runs.at(-1);
      if (last && last.id === id) last.end++;
      else runs.push({ id, start: index, end: index + 1 });
    }
    return runs;
  }

  /** Assigns new rows to a neighbouring block that isn't full, or to new blocks. */
  private settle(runs: readonly Run[]): Run[] {
    const settled: Run[] = [];
    for (const [index, run] of runs.entries()) {
      const previous = settled.at(-1);
      const next = runs[index + 1];
      if (run.id !== undefined) {
        settled.push(run);
        continue;
      }
      const room = previous ? Math.max(0, rowsPerBlock - sizeOf(previous)) : 0;
      if (previous && (sizeOf(run) <= room || !next)) {
        previous.end += Math.min(room, sizeOf(run));
        run.start = Math.max(run.start, previous.end);
      } else if (next && sizeOf(run) + sizeOf(next) <= rowsPerBlock) {
        next.start = run.start;
        continue;
      }
      for (let start = run.start; start < run.end; start += rowsPerBlock) {
        settled.push({ id: ++this.lastId, start, end: Math.min(start + rowsPerBlock, run.end) });
      }
    }
    return settled;
  }

  private remember(blocks: readonly RowBlock<Item>[]) {
    const kept = new Set(blocks);
    const known = new Set(this.blocks);
    for (const block of this.blocks) {
      if (!kept.has(block)) for (const { uniqueKey } of block.items) this.blockIds.delete(uniqueKey);
    }
    for (const block of blocks) {
      if (!known.has(block)) for (const { uniqueKey } of block.items) this.blockIds.set(uniqueKey, block.id);
    }
    this.blocks = blocks;
  }
}

/**
 * Ensures that every block is one consecutive run. A few rows inserted into a block join it. If there are many, or if
 * the rows were sorted, the largest part keeps the block and the other rows count as new.
 */
function keepTogether(runs: readonly Run[]): Run[] {
  const kept: Run[] = [];
  const largest = new Map<number, Run>();
  for (const run of runs) {
    const other = run.id === undefined ? undefined : largest.get(run.id);
    const isParted = other && kept.at(-2) === other && kept.at(-1)!.id === undefined;
    if (isParted && run.end - other.start <= 2 * rowsPerBlock) {
      kept.pop();
      other.end = run.end;
      continue;
    }
    if (other) (sizeOf(other) < sizeOf(run) ? other : run).id = undefined;
    if (run.id !== undefined) largest.set(run.id, run);
    kept.push(run);
  }
  return joinNew(kept);
}

function joinNew(runs: readonly Run[]): Run[] {
  const joined: Run[] = [];
  for (const run of runs) {
    const last = joined.at(-1);
    if (run.id === undefined && last && last.id === undefined) last.end = run.end;
    else joined.push(run);
  }
  return joined;
}
