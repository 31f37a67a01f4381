import type { EditorState } from 'lexical';
import { action, observable, observableRef } from 'mobx';
import type { ReactNode, Ref, RefObject } from 'react';
import { props } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { KeyboardService } from '#core/keyboard/keyboard-service.ts';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { $KeyboardService } from '#core/service-ids.ts';
import type { Color } from '#ui/theme/color-variable.ts';
import { AfterSubmitBehavior } from './after-submit-behavior.ts';
import type { RichTextEditorHandle } from './rich-text-editor-handle.ts';

export interface RichInputProps {
  /** Called with the text in the format of the service. Never called with a blank text. */
  onSubmit: (text: string) => void;
  onChange?: (text: string, state: EditorState) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  placeholder?: string;
  /** The channel or member that the text is sent to. Part of the field's name for screen readers. */
  recipient?: string | null;
  /** Shown before the field, for example a camera button. */
  adornmentLeft?: ReactNode;
  /**
   * Returns plugins that are rendered inside the editor and may use its context. Menus can be positioned relative to
   * the container.
   */
  plugins?: (container: RefObject<HTMLElement | null>) => ReactNode;
  afterSubmitBehavior?: (editor: RichTextEditorHandle) => void;
  editorRef?: Ref<RichTextEditorHandle>;
  bg?: Color;
  /** Shows the smiley box in place of a phone's keyboard instead of below the field. */
  useModal?: boolean;
  autoFocus?: boolean;
}

export class RichInputModel {
  static readonly inject = [props, $KeyboardService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor editor: RichTextEditorHandle | null = null;
  /**
   * Whether the smiley box belongs to this input. With a mouse, the box stays open when the member presses elsewhere,
   * until another input takes it over.
   */
  @observable accessor ownsSmileyBox = false;
  /** Observable in place of the text itself, so that typing doesn't render anything again. */
  @observable accessor isEmpty = true;
  private text = '';

  constructor(
    private readonly props: RichInputProps,
    private readonly keyboard: KeyboardService,
  ) {
    this.dispose.track(
      watchValue(
        { name: 'Give the smiley box to the focused input' },
        () => keyboard.focusable,
        focusable => {
          if (focusable) this.setOwnsSmileyBox(focusable === this.editor);
        },
      ),
    );
  }

  componentDidMount(): void {
    if (this.props.autoFocus) this.editor?.focus();
  }

  readonly setEditor = action('Take the editor', (editor: RichTextEditorHandle | null) => {
    this.editor = editor;
  });

  readonly submit = () => {
    const { editor, text, props } = this;
    if (!editor || this.isEmpty) return;
    props.onSubmit(text);
    editor.dispatchSubmit(text);
    (props.afterSubmitBehavior ?? AfterSubmitBehavior.ClearAndRefocus)(editor);
  };

  readonly handleChange = (text: string, state: EditorState) => {
    this.text = text;
    this.setEmpty(text.trim() === '');
    this.props.onChange?.(text, state);
  };

  readonly handleFocus = () => {
    if (this.editor) this.keyboard.setFocusable(this.editor);
    this.props.onFocus?.();
  };

  readonly handleBlur = () => {
    this.keyboard.removeFocusable();
    this.props.onBlur?.();
  };

  /** Replaces the smiley box with the keyboard when the member taps the text. */
  readonly handleInputPress = () => {
    if (isCoarsePointer() && this.keyboard.showSmileyBox) this.keyboard.showSmileyBoxToggle();
  };

  readonly closeKeyboard = () => this.keyboard.closeAll();

  @action private setOwnsSmileyBox(owns: boolean): void {
    this.ownsSmileyBox = owns;
    if (!owns) this.editor?.setInputMode('text'); // otherwise this input's keyboard would never open again
  }

  @action private setEmpty(isEmpty: boolean): void {
    this.isEmpty = isEmpty;
  }
}
