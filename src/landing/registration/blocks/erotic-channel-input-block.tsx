import type { BlockProps } from '../block-props.ts';
import type { EroticChannelInputBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';
import { SelectionOptionButton } from '../selection-option-button.tsx';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

export function EroticChannelInput({ block }: BlockProps<EroticChannelInputBlock>) {
  useFooter({ mode: 'InteractionInsideComponent' });

  function choose(eroticChannelAgreed: string) {
    registrationStore.answer({ eroticChannelAgreed });
    registrationWizard.nextStep();
  }

  return (
    <div class="selection-row">
      {block.options.map(option => (
        <SelectionOptionButton key={option.id} option={option} onSelect={() => choose(option.id)} />
      ))}
    </div>
  );
}
