import { useEffect, useState } from 'react';
import './list.css';
import type { DockedListItem } from './row-blocks.ts';
import { SpokenRows } from './spoken-rows.ts';

export interface SpokenLogProps<Item extends DockedListItem> {
  /** The room, or the partner. */
  name: string;
  items: readonly Item[];
  describe: (item: Item) => string | undefined;
}

/**
 * Lets a screen reader tell new messages. A history itself can't be the log, since older messages that are loaded would
 * be told as well.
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
    <div role="log" aria-label={name} className="Mur-SpokenLog">
      {item && <p key={item.uniqueKey}>{describe(item)}</p>}
    </div>
  );
}
