/*
 * Draws the send icon on a coloured background and reports presses through onSubmit. The accent
 * colour shows that sending is possible.
 */
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconSend } from '#ui/icons/icons.ts';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { keepFocus } from './keep-focus.ts';
import './send-button.css';

interface SendButtonProps {
  onSubmit: () => void;
  disabled: boolean;
}

export function SendButton({ onSubmit, disabled }: SendButtonProps) {
  // Used only while disabled: a translucent white in the dark theme, a translucent black in any
  // other.
  const resting = useTheme().id === 'dark' ? 'white-transparent-080' : 'black-transparent-040';
  return (
    <div className="SendButton" style={{ background: `var(--colors-${disabled ? resting : 'accent'})` }} {...keepFocus}>
      <IconSend
        ariaLabel={useAriaLabel('send')}
        color={disabled ? undefined : 'white'}
        disabled={disabled}
        onPress={onSubmit}
      />
    </div>
  );
}
