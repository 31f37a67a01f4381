import type { BlockProps } from '../block-props.ts';
import type { AbTestBlock } from '../configuration.ts';

/** Shows its blocks on one version of the page only. */
export function AbTest({ block, branch, renderBlocks }: BlockProps<AbTestBlock>) {
  return branch === block.showOnBranch ? renderBlocks(block.blocks) : null;
}
