import { useState } from 'preact/hooks';
import { RichTextRender } from '../../common/rich-text.tsx';
import { Text } from '../../common/text.tsx';
import type { BlockProps } from '../block-props.ts';
import type { GenderInputBlock } from '../configuration.ts';
import { registrationAnalytics } from '../funnel.ts';
import { registrationStore } from '../registration-store.ts';
import { SelectionOptionButton } from '../selection-option-button.tsx';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

/** Whoever is neither a man nor a woman is also asked for the pronoun. */
export function GenderInput({ block }: BlockProps<GenderInputBlock>) {
  const [stage, setStage] = useState<'initialSelection' | 'nonBinarySelection'>('initialSelection');
  const isInitial = stage === 'initialSelection';
  useFooter({
    mode: 'InteractionInsideComponent',
    beforeNext: stepId =>
      registrationAnalytics.log(`${stepId}_%gender%`, { params: { gender: registrationStore.data.value.gender } }),
  });

  function choose(gender: string) {
    if (isInitial && gender.includes('nonbinary')) return setStage('nonBinarySelection');
    registrationStore.answer({ gender });
    registrationWizard.nextStep();
  }

  return (
    <>
      <Text as="h2" type="headline">
        {isInitial ? block.titleInitialSelection : block.titleNonBinarySelection}
      </Text>
      <div class="selection-row" key={stage}>
        {(isInitial ? block.options : block.binaryOptions).map(option => (
          <SelectionOptionButton key={option.id} option={option} onSelect={() => choose(option.id)} />
        ))}
      </div>
      {!isInitial && block.binaryOptionFooter && <RichTextRender block={{ text: block.binaryOptionFooter }} />}
    </>
  );
}
