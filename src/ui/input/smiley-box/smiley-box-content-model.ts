import { computed } from 'mobx';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';

export class SmileyBoxContentModel {
  static readonly inject = [props, $KeyboardService] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly props: { readonly editorRef: RichTextEditorHandle; readonly isOwner: boolean },
    private readonly keyboard: KeyboardService,
  ) {
    this.dispose.track(() => this.leave());
  }

  @computed get isOpen(): boolean {
    return this.props.isOwner && this.keyboard.showSmileyBox;
  }

  /** Whether the box is open or could be opened with the next press, and is therefore mounted in advance. */
  @computed get isMounted(): boolean {
    return this.props.isOwner && this.keyboard.smileyOrKeyboardVisible;
  }

  get isCovered(): boolean {
    return this.keyboard.coveredHeight > 0;
  }

  get height(): number {
    return this.keyboard.smileyBoxHeight;
  }

  /**
   * Closes the box by Escape or "back". At a desk, the focus moves back to the field. On phones, the keyboard stays
   * closed as well: browsers only open it for a press.
   */
  close = () => {
    if (isCoarsePointer()) {
      this.keyboard.removeFocusable();
      return;
    }
    this.keyboard.setFocusable(this.props.editorRef);
    this.keyboard.showSmileyBoxToggle();
  };

  /** Closes the box when the input disappears or is covered, unless another input uses the box by then. */
  leave(): void {
    const { keyboard } = this;
    if (keyboard.focusable === this.props.editorRef) keyboard.removeFocusable();
    if (!this.isOpen) return;
    setTimeout(() => {
      const isTakenOver = keyboard.focusable !== undefined; // for example by the input of the next conversation
      if (keyboard.showSmileyBox && !isTakenOver) keyboard.showSmileyBoxToggle();
    }, 200);
  }
}
