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
  /** Gets the text as the service expects it; never a blank one. */
  onSubmit: (text: string) => void;
  onChange?: (text: string, state: EditorState) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  placeholder?: string;
  /** Stands before the field, such as a camera button. */
  adornmentLeft?: ReactNode;
  /** Drawn inside the editor, whose context they may use. Menus can be laid against the container. */
  plugins?: (container: RefObject<HTMLElement | null>) => ReactNode;
  afterSubmitBehavior?: (editor: RichTextEditorHandle) => void;
  editorRef?: Ref<RichTextEditorHandle>;
  bg?: Color;
  /** Puts the smiley box where a phone's keyboard stands, instead of below the field. */
  useModal?: boolean;
  autoFocus?: boolean;
}

export class RichInputModel {
  static readonly inject = [props, $KeyboardService] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor editor: RichTextEditorHandle | null = null;
  /** With a mouse, the smiley box stays while the member presses beside the input; another input takes it over. */
  @observable accessor ownsSmileyBox = false;
  /** The text itself is nobody's business while it is being written: a key press must not redraw anything. */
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

  /** A tap into the text brings the keyboard back. */
  readonly handleInputPress = () => {
    if (isCoarsePointer() && this.keyboard.showSmileyBox) this.keyboard.showSmileyBoxToggle();
  };

  readonly closeKeyboard = () => this.keyboard.closeAll();

  @action private setOwnsSmileyBox(owns: boolean): void {
    this.ownsSmileyBox = owns;
    if (!owns) this.editor?.setInputMode('text'); // or its keyboard would stay away for good
  }

  @action private setEmpty(isEmpty: boolean): void {
    this.isEmpty = isEmpty;
  }
}
