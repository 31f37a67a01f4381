import { useCell } from '../../common/use-cell.ts';
import type { BlockProps } from '../block-props.ts';
import type { ShowIfBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';
import { holds } from '../show-if.ts';

/** Shows its blocks as long as an answer fits. */
export function ShowIf({ block, renderBlocks }: BlockProps<ShowIfBlock>) {
  const data = useCell(registrationStore.data);
  return holds(block, data) ? renderBlocks(block.blocks) : null;
}
