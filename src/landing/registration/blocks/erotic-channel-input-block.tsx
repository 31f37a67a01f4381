/*
 * Offers a row of options where choosing one completes the step. The answer is stored before the
 * wizard moves on, so the next step already finds it in registrationStore.
 */
import type { BlockProps } from '../block-props.ts';
import type { EroticChannelInputBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';
import { SelectionRow } from '../selection-row.tsx';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

export function EroticChannelInput({ block }: BlockProps<EroticChannelInputBlock>) {
  useFooter({ mode: 'InteractionInsideComponent' });

  function choose(eroticChannelAgreed: string) {
    registrationStore.answer({ eroticChannelAgreed });
    registrationWizard.nextStep();
  }

  return <SelectionRow options={block.options} onSelect={choose} />;
}
