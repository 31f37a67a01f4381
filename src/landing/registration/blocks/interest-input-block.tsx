import { attentionCycle } from '../attention-cycle.ts';
import type { BlockProps } from '../block-props.ts';
import type { InterestInputBlock } from '../configuration.ts';
import { registrationAnalytics } from '../funnel.ts';
import { registrationStore } from '../registration-store.ts';
import { SelectionOptionButton } from '../selection-option-button.tsx';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

export function InterestInput({ block }: BlockProps<InterestInputBlock>) {
  useFooter({
    mode: 'InteractionInsideComponent',
    beforeNext: stepId =>
      registrationAnalytics.log(`${stepId}_%interest%`, {
        params: { interest: registrationStore.data.value.interest },
      }),
  });

  function choose(interest: string) {
    registrationStore.answer({ interest });
    registrationWizard.nextStep();
  }

  return (
    <div class="selection-row" ref={attentionCycle}>
      {block.options.map(option => (
        <SelectionOptionButton key={option.id} option={option} onSelect={() => choose(option.id)} />
      ))}
    </div>
  );
}
