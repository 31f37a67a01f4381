import { IconCheckmark } from '#ui/icons/icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { sizes } from '#ui/theme/tokens.ts';
import './choice.css';
import { ChoiceBox, ChoiceLabel, type ChoicePartProps } from './choice-parts.tsx';
import { disabledOpacity, getSwitchProps, type SwitchLikeProps } from './switch-props.ts';

interface CheckboxProps extends SwitchLikeProps {
  label?: string;
  labelStyle?: ChoicePartProps['labelStyle'];
  size?: keyof typeof sizes.checkbox;
  circular?: boolean;
}

export function Checkbox({ label, labelStyle, size = 'default', circular, ...props }: CheckboxProps) {
  return (
    <Flex
      {...getSwitchProps(props)}
      className="Mur-Choice"
      ariaLabel={label}
      onFocus={props.onFocus}
      opacity={disabledOpacity(props)}
    >
      <ChoiceBox labelStyle={labelStyle}>
        <Flex
          className="mark"
          size={sizes.checkbox[size]}
          borderRadius={circular ? 'circle' : 'tiny'}
          borderWidth="base"
          borderStyle="solid"
          borderColor={props.value ? 'transparent' : 'inputFieldBorder'}
          bg={props.value ? 'accent' : 'inputFieldBg'}
          placeItems="center"
        >
          {props.value && <IconCheckmark size="large" color="white-solid-white" />}
        </Flex>
      </ChoiceBox>
      <ChoiceLabel labelStyle={labelStyle}>{label}</ChoiceLabel>
    </Flex>
  );
}
