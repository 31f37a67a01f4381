import { ToggleSwitch } from '#ui/controls/choice/toggle-switch.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { ListItem, type ListItemProps } from './list-item.tsx';

interface SwitchListItemProps extends Omit<ListItemProps, 'captionId' | 'adornmentRight'> {
  checked: boolean;
  onChange: (checked: boolean) => void;
}

export function SwitchListItem({ checked, onChange, additionalInfo, ...item }: SwitchListItemProps) {
  const { id, composeId } = useComposedId('switch-list-items');
  const description = composeId('description');
  return (
    <ListItem
      {...item}
      captionId={id}
      additionalInfo={additionalInfo && <span id={description.id}>{additionalInfo}</span>}
      adornmentRight={
        <ToggleSwitch
          value={checked}
          onChange={({ value }) => onChange(value)}
          disabled={item.disabled}
          ariaLabelledBy={id}
          ariaDescribedBy={additionalInfo ? description.id : undefined}
        />
      }
    />
  );
}
