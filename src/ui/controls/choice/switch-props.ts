import { getPressableProps } from '#ui/layout/press.ts';

export interface SwitchLikeProps {
  value: boolean;
  onChange: (change: { value: boolean }) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  disabled?: boolean;
}

/** Returns the props that make a box work as a switch. */
export function getSwitchProps({ value, onChange, onBlur, disabled }: Omit<SwitchLikeProps, 'onFocus'>) {
  const toggle = () => {
    onChange({ value: !value });
    onBlur?.();
  };
  return { ...getPressableProps({ pointerCallback: toggle, disabled, ariaRole: 'switch' }), ariaChecked: value };
}

export const disabledOpacity = ({ disabled }: { disabled?: boolean }) => (disabled ? 0.5 : 1);
