/*
 * Asks for the gender with one or two rows of options. The stage selects the title and the
 * options, and choose either switches to the second stage or stores the answer and moves the
 * wizard on. Only the final choice reaches registrationStore.
 */
import { useState } from 'preact/hooks';
import { RichTextRender } from '../../common/rich-text.tsx';
import { Text } from '../../common/text.tsx';
import type { BlockProps } from '../block-props.ts';
import type { GenderInputBlock } from '../configuration.ts';
import { recordAnswer } from '../record-answer.ts';
import { registrationStore } from '../registration-store.ts';
import { SelectionRow } from '../selection-row.tsx';
import { useFooter } from '../use-footer.ts';
import { registrationWizard } from '../wizard.ts';

/** Asks for the gender. Non-binary visitors are also asked for their pronoun. */
export function GenderInput({ block }: BlockProps<GenderInputBlock>) {
  const [stage, setStage] = useState<'initialSelection' | 'nonBinarySelection'>('initialSelection');
  const isInitial = stage === 'initialSelection';
  useFooter({ mode: 'InteractionInsideComponent', beforeNext: recordAnswer('gender') });

  function choose(gender: string) {
    // Any value that contains "nonbinary" opens the second row. There, isInitial is false, so a
    // value with the same word is accepted as the answer.
    if (isInitial && gender.includes('nonbinary')) return setStage('nonBinarySelection');
    registrationStore.answer({ gender });
    registrationWizard.nextStep();
  }

  // The stage as key gives the second row a new SelectionRow, so nothing of the first one's state
  // is carried over.
  return (
    <>
      <Text as="h2" type="headline">
        {isInitial ? block.titleInitialSelection : block.titleNonBinarySelection}
      </Text>
      <SelectionRow key={stage} options={isInitial ? block.options : block.binaryOptions} onSelect={choose} />
      {!isInitial && block.binaryOptionFooter && <RichTextRender block={{ text: block.binaryOptionFooter }} />}
    </>
  );
}
