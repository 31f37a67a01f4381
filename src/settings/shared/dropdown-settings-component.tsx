/*
 * Draws a list row whose right side is a dropdown of the given options. The component keeps no
 * choice of its own: a pick goes out through `onChange`, and the select shows whatever `value` the
 * parent passes next. One composed id ties the caption to the select, so that the caption also
 * names the control.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Select } from '#ui/controls/select/select.tsx';
import { SelectOption } from '#ui/controls/select/select-option.tsx';
import { useComposedId } from '#ui/layout/composed-id.ts';
import { ListItem, type ListItemProps } from '#ui/lists/list-item.tsx';
import { settingsTexts } from './settings-texts.ts';

interface DropdownSettingsProps<TValue> extends Pick<ListItemProps, 'separator'> {
  title: string;
  /**
   * The label is also the React key of its option, so labels must be unique within one dropdown.
   */
  items: readonly { readonly value: TValue; readonly label: string }[];
  value: TValue;
  onChange: (value: TValue) => void;
}

export function DropdownSettingsComponent<TValue extends string>(props: DropdownSettingsProps<TValue>) {
  const { title, items, value, onChange, separator } = props;
  const i18n = useService($I18n);
  const { id } = useComposedId('dropdown-settings');
  return (
    <ListItem
      caption={title}
      captionId={id}
      separator={separator}
      flexElement="adornmentRight"
      adornmentRight={
        <Select
          value={value}
          onChange={change => onChange(change.value)}
          placeholder={i18n.format(settingsTexts.chooseOption)}
          ariaLabelledBy={id}
        >
          {items.map(item => (
            <SelectOption key={item.label} value={item.value}>
              {item.label}
            </SelectOption>
          ))}
        </Select>
      }
    />
  );
}
