import { isIosPlatform } from '#core/environment/platform.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import type { RichTextEditorHandle } from './rich-text-editor-handle.ts';

/** Ways for an input to react when its text has been sent. */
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
    // The field stays focused if the member is already typing the next text.
    setTimeout(() => editor.isEmpty && blurActiveElement(), 200);
  },
};

/** Keeps the iOS keyboard open until the editor has the focus again. */
function focusOffscreenInput(): void {
  const input = document.createElement('input');
  Object.assign(input.style, { position: 'absolute', top: '-1000px' });
  document.body.append(input);
  input.focus();
  input.remove();
}
