import { useCell } from '../../common/use-cell.ts';
import type { BlockProps } from '../block-props.ts';
import type { ShowIfBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';
import { isConditionMet } from '../show-if.ts';

/** Shows its blocks only while an answer fulfils the condition. */
export function ShowIf({ block, renderBlocks }: BlockProps<ShowIfBlock>) {
  const data = useCell(registrationStore.data);
  return isConditionMet(block, data) ? renderBlocks(block.blocks) : null;
}
