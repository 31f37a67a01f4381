import type { ComponentChildren } from 'preact';
import type { Block } from './configuration.ts';

export interface BlockProps<Type extends Block = Block> {
  block: Type;
  /** Which version of the page this is. */
  branch: string;
  /** Draws the blocks that this one holds. */
  renderBlocks: (blocks: readonly Block[]) => ComponentChildren;
}
