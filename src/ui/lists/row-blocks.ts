/** So many rows are laid out together. A list that drops old rows drops them by this number, and whole blocks go. */
export const rowsPerBlock = 30;

export interface DockedListItem {
  /** Stays the same for as long as the item is in the list. */
  readonly uniqueKey: string;
  /** The member has written it: it is shown at once, also while they press or scroll the list. */
  readonly isOwn?: boolean;
}

export interface RowBlock<Item extends DockedListItem = DockedListItem> {
  readonly id: number;
  readonly items: readonly Item[];
}

/** Rows in a row, from `start` to before `end`, that share a block or have none yet. */
interface Run {
  id: number | undefined;
  start: number;
  end: number;
}

const sizeOf = ({ start, end }: Run) => end - start;

/**
 * Cuts a list into blocks and remembers them: a row stays in its block for as long as it can, and a block in which nothing
 * has changed stays the same object, so that nothing of it is drawn again.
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

  /** Finds a block for each new row: a neighbour that has room, or blocks of their own. */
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
 * Makes every block one run again. A few rows put between its own join it; with many, or with rows sorted anew, its largest
 * part keeps the block and the others count as new.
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
