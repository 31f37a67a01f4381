import type { ComponentChildren } from 'preact';
import type { Block } from './configuration.ts';

export interface BlockProps<Type extends Block = Block> {
  block: Type;
  /** The version of the page, for A/B tests. */
  branch: string;
  /** Renders the blocks inside this one. */
  renderBlocks: (blocks: readonly Block[]) => ComponentChildren;
}
