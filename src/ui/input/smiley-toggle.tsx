import type { CSSProperties, TouchEvent } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { isIosPlatform } from '#core/environment/platform.ts';
import { runOnce } from '#core/environment/run-once.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconKeyboard } from '#ui/icons/icons.ts';
import { IconSmiley } from '#ui/icons/navigation-icons.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { keepFocus } from './keep-focus.ts';
import type { RichTextEditorHandle } from './rich-text-editor-handle.ts';
import './smiley-toggle.css';

const side = isIosPlatform() ? 'right' : 'left';

/** Padding that the editor needs so that its text doesn't run below the toggle. */
export const smileyToggleInset = { [`--editor-input-padding-${side}`]: '44px' } as CSSProperties;

interface SmileyToggleProps {
  editor: RichTextEditorHandle;
  ownsSmileyBox: boolean;
}

/** On iOS the toggle reacts before the editor can lose the focus. Elsewhere the editor is focused again afterwards. */
function smileyToggleButtonProps(keyboard: KeyboardService, { editor, ownsSmileyBox }: SmileyToggleProps) {
  const toggle = () => {
    keyboard.setFocusable(editor);
    if (keyboard.showSmileyBox && !ownsSmileyBox) {
      // The box is open for another input and only moves to this one.
      editor.setInputMode('none');
      editor.focus();
    } else keyboard.showSmileyBoxToggle();
  };
  if (!isIosPlatform()) return getPressableDomProps({ pointerCallback: toggle });
  // No click follows, by which the second press of a double press is usually recognized.
  const toggleOnce = () => runOnce('toggle smiley box', async () => toggle());
  return {
    ...getPressableDomProps({ pointerCallback: toggleOnce, pointerEventType: 'onPointerDown' }),
    ...keepFocus,
    // The field has moved by now, so a click would hit another element.
    onTouchEnd: (event: TouchEvent) => event.preventDefault(),
  };
}

/** Switches between the smiley box and the keyboard. */
export const SmileyToggle = createInjectedComponent(
  { name: 'SmileyToggle', inject: { keyboard: $KeyboardService }, props: declareProps<SmileyToggleProps>() },
  function SmileyToggle({ keyboard, ...props }) {
    const isOpen = props.ownsSmileyBox && keyboard.showSmileyBox;
    const label = useAriaLabel(isOpen ? 'keyboard' : 'smileys');
    const press = { ...smileyToggleButtonProps(keyboard, props), 'aria-label': label };
    return (
      <div {...press} className="SmileyToggle Mur-Quiet" style={{ [side]: 0 }}>
        {isOpen ? <IconKeyboard size="large" /> : <IconSmiley size="large" />}
      </div>
    );
  },
);
