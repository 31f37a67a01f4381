import type { Ref } from 'preact';
import type { SelectionOption } from './configuration.ts';
import { SelectionOptionButton } from './selection-option-button.tsx';

interface SelectionRowProps {
  options: readonly SelectionOption[];
  onSelect: (id: string) => void;
  ref?: Ref<HTMLDivElement>;
}

export function SelectionRow({ options, onSelect, ref }: SelectionRowProps) {
  return (
    <div class="selection-row" ref={ref}>
      {options.map(option => (
        <SelectionOptionButton key={option.id} option={option} onSelect={() => onSelect(option.id)} />
      ))}
    </div>
  );
}
