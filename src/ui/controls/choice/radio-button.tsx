import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { sizes } from '#ui/theme/tokens.ts';
import { Scale } from '#ui/transitions/transitions.tsx';
import './choice.css';
import { ChoiceBox, ChoiceLabel, type ChoicePartProps } from './choice-parts.tsx';
import { useRadioGroup } from './radio-group.tsx';
import { disabledOpacity } from './switch-props.ts';

interface RadioButtonProps {
  value: string;
  label: string;
  labelStyle?: ChoicePartProps['labelStyle'];
  disabled?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
}

export function RadioButton({ value, label, labelStyle, onFocus, onBlur, ...props }: RadioButtonProps) {
  const group = useRadioGroup();
  const disabled = group.disabled || props.disabled;
  const isSelected = value === group.value;
  const blur = () => {
    group.onBlur?.();
    onBlur?.();
  };
  const choose = () => {
    group.onChange({ value });
    blur();
  };
  const focus = () => {
    group.onFocus?.();
    onFocus?.();
  };
  return (
    <Flex
      {...getPressableProps({ pointerCallback: choose, disabled, ariaRole: 'radio' })}
      className="Mur-Choice"
      ariaChecked={isSelected}
      ariaLabel={label}
      onFocus={focus}
      onBlur={blur}
      opacity={disabledOpacity({ disabled })}
    >
      <ChoiceBox labelStyle={labelStyle}>
        <Flex
          className="mark"
          size={sizes.radio.default}
          borderRadius="circle"
          borderWidth="large"
          borderStyle="solid"
          borderColor="inputFieldBorder"
          placeItems="center"
        >
          <Scale scaled={isSelected}>
            <Box size={sizes.radio.selectionMarker} borderRadius="circle" bg="accent" />
          </Scale>
        </Flex>
      </ChoiceBox>
      <ChoiceLabel labelStyle={labelStyle}>{label}</ChoiceLabel>
    </Flex>
  );
}
