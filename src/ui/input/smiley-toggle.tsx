import type { CSSProperties, TouchEvent } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { isIosPlatform } from '#core/environment/platform.ts';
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

/** The room that the editor leaves for the toggle. */
export const smileyToggleInset = { [`--editor-input-padding-${side}`]: '44px' } as CSSProperties;

interface SmileyToggleProps {
  editor: RichTextEditorHandle;
  ownsSmileyBox: boolean;
}

/** On iOS the toggle acts before the editor could lose the focus; elsewhere the editor takes it back. */
function smileyToggleButtonProps(keyboard: KeyboardService, { editor, ownsSmileyBox }: SmileyToggleProps) {
  const toggle = () => {
    keyboard.setFocusable(editor);
    if (keyboard.showSmileyBox && !ownsSmileyBox) {
      // It was open for another input and only comes over.
      editor.setInputMode('none');
      editor.focus();
    } else keyboard.showSmileyBoxToggle();
  };
  if (!isIosPlatform()) return getPressableDomProps({ pointerCallback: toggle });
  return {
    ...getPressableDomProps({ pointerCallback: toggle, pointerEventType: 'onPointerDown' }),
    ...keepFocus,
    // The field has moved away by now: the click would hit what has come in its place.
    onTouchEnd: (event: TouchEvent) => event.preventDefault(),
  };
}

/** Changes between smiley box and keyboard. */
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
