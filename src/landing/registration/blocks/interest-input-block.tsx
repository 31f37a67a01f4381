/*
 * Asks for the interest with a row of options that glow in turn. Choosing one stores it and moves
 * the wizard on.
 */
import { attentionCycle } from '../attention-cycle.ts';
import type { BlockProps } from '../block-props.ts';
import type { InterestInputBlock } from '../configuration.ts';
import { recordAnswer } from '../record-answer.ts';
import { registrationStore } from '../registration-store.ts';
import { SelectionRow } from '../selection-row.tsx';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

export function InterestInput({ block }: BlockProps<InterestInputBlock>) {
  useFooter({ mode: 'InteractionInsideComponent', beforeNext: recordAnswer('interest') });

  function choose(interest: string) {
    registrationStore.answer({ interest });
    registrationWizard.nextStep();
  }

  // The ref is a function from outside the component, so it stays the same between renders and
  // they don't restart the cycle.
  return <SelectionRow options={block.options} onSelect={choose} ref={attentionCycle} />;
}
