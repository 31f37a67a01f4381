/*
 * Asks for the age, which is kept in registrationStore and not in the component. Each change is
 * written to the store, which renders the block again with the new value, and validateField then
 * decides about the error and the Next button.
 */
import { useCell } from '../../common/use-cell.ts';
import type { BlockProps } from '../block-props.ts';
import type { AgeInputBlock } from '../configuration.ts';
import { IconRow } from '../icon-row.tsx';
import { NumberField } from '../number-field.tsx';
import { recordAnswer } from '../record-answer.ts';
import { registrationStore } from '../registration-store.ts';
import { useFooter } from '../use-footer.ts';
import { useNextEnabled } from '../use-next-enabled.ts';
import { validateField } from '../validate-field.ts';

export function AgeInput({ block }: BlockProps<AgeInputBlock>) {
  const { age } = useCell(registrationStore.data);
  const error = validateField(block.validators, age);
  useFooter({ mode: 'NextButton', beforeNext: recordAnswer('age') });
  // A missing age and 0 both keep the button disabled, even if the validators accept them.
  useNextEnabled(!error && !!age);
  return (
    <IconRow icon={block.icon}>
      <NumberField
        value={age}
        min={0}
        placeholder={block.label}
        label={block.label}
        autoFocus
        error={error}
        onChange={value => registrationStore.answer({ age: value })}
      />
    </IconRow>
  );
}
