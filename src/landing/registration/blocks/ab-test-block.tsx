import type { BlockProps } from '../block-props.ts';
import type { AbTestBlock } from '../configuration.ts';

/** Shows its blocks only on one version of the page. */
export function AbTest({ block, branch, renderBlocks }: BlockProps<AbTestBlock>) {
  return branch === block.showOnBranch ? renderBlocks(block.blocks) : null;
}
