import { isIosPlatform } from '#core/environment/platform.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import type { RichTextEditorHandle } from './rich-text-editor-handle.ts';

/** What becomes of an input after its text has been sent. */
export const AfterSubmitBehavior = {
  ClearAndRefocus(editor: RichTextEditorHandle): void {
    editor.clear();
    if (isIosPlatform()) {
      focusOffscreenInput();
      setTimeout(() => editor.focus());
    } else editor.focus();
  },

  ClearAndDismissKeyboard(editor: RichTextEditorHandle): void {
    editor.clear();
    setTimeout(blurActiveElement, 200);
  },
};

/** Keeps the keyboard of iOS open until the editor takes the focus back. */
function focusOffscreenInput(): void {
  const input = document.createElement('input');
  Object.assign(input.style, { position: 'absolute', top: '-1000px' });
  document.body.append(input);
  input.focus();
  input.remove();
}
