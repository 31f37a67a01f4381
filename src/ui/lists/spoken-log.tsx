import { useEffect, useState } from 'react';
import type { DockedListItem } from './row-blocks.ts';
import { SpokenRows } from './spoken-rows.ts';

interface SpokenLogProps<Item extends DockedListItem> {
  /** The name of the channel or the conversation partner. */
  name: string;
  items: readonly Item[];
  describe: (item: Item) => string | undefined;
}

/**
 * Lets screen readers announce new messages. The history itself can't be a live region, because older messages would be
 * announced when they are loaded.
 */
export function SpokenLog<Item extends DockedListItem>({ name, items, describe }: SpokenLogProps<Item>) {
  const [item, setItem] = useState<Item>();
  const [rows] = useState(() => new SpokenRows<Item>(setItem));
  useEffect(() => rows.update(items), [rows, items]);
  useEffect(() => {
    const noteKey = () => rows.noteKey();
    addEventListener('keydown', noteKey, true);
    return () => {
      removeEventListener('keydown', noteKey, true);
      rows.dispose();
    };
  }, [rows]);
  return (
    <div role="log" aria-label={name} className="Mur-OnlySpoken">
      {item && <p key={item.uniqueKey}>{describe(item)}</p>}
    </div>
  );
}
