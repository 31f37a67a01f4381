import {
  BLUR_COMMAND,
  COMMAND_PRIORITY_EDITOR,
  COMMAND_PRIORITY_LOW,
  FOCUS_COMMAND,
  KEY_ARROW_DOWN_COMMAND,
  KEY_ARROW_UP_COMMAND,
  KEY_DOWN_COMMAND,
  KEY_ENTER_COMMAND,
  type LexicalCommand,
  type LexicalEditor,
} from 'lexical';
import { action, observable } from 'mobx';
import type { RefObject } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { props } from '#core/container/dependencies.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { flingUpCommand, submitCommand } from '#ui/input/editor-commands.ts';
import { addToInputHistory, getInputHistory, type HistoryEntry } from './input-history.ts';
import { isCaretInFirstLine } from './is-caret-in-first-line.ts';
import { BLUR_DELAY_MS } from './use-typeahead-options.ts';

const ownKeys = new Set(['Enter', 'ArrowUp', 'ArrowDown']);

export interface HistoryMenuProps {
  editor: LexicalEditor;
  anchor: RefObject<HTMLElement | null>;
}

/** Stores sent texts and offers them again when the member presses the up arrow or swipes up over the field. */
export class HistoryModel {
  static readonly inject = [props, $UserService] as const;

  readonly dispose = Disposable.fn();

  @observable accessor isOpen = false;
  /** The option selected with the keyboard, or −1. */
  @observable accessor selectedIndex = -1;
  @observable accessor highlightedIndex = -1;
  private closing = Disposable.empty;

  constructor(
    private readonly props: HistoryMenuProps,
    private readonly users: UserService,
  ) {
    const { editor } = props;
    const listen = <T>(command: LexicalCommand<T>, listener: (payload: T) => boolean) =>
      this.dispose.track(editor.registerCommand(command, listener, COMMAND_PRIORITY_LOW));

    this.dispose.track(
      editor.registerCommand(
        submitCommand,
        ({ text, state }) => {
          addToInputHistory(this.userId, text, state);
          return false;
        },
        COMMAND_PRIORITY_EDITOR,
      ),
    );
    listen(KEY_DOWN_COMMAND, event => this.closeByOtherKey(event));
    listen(KEY_ARROW_UP_COMMAND, event => this.moveUp(event));
    listen(KEY_ARROW_DOWN_COMMAND, event => this.moveDown(event));
    listen(KEY_ENTER_COMMAND, event => this.choose(event));
    listen(flingUpCommand, () => {
      this.open(-1);
      return false;
    });
    listen(FOCUS_COMMAND, () => {
      this.closing.dispose();
      return false;
    });
    listen(BLUR_COMMAND, () => {
      this.closing = this.dispose.track(disposableTimeout(BLUR_DELAY_MS, this.close));
      return false;
    });
  }

  get entries(): readonly HistoryEntry[] {
    return getInputHistory(this.userId);
  }

  private get userId() {
    return this.users.currentUser?.id ?? '';
  }

  @action('Highlight an earlier input') readonly setHighlightedIndex = (index: number): void => {
    this.highlightedIndex = index;
  };

  readonly close = action('Close the earlier inputs', () => {
    this.isOpen = false;
    this.selectedIndex = -1;
    this.highlightedIndex = -1;
  });

  readonly restore = ({ state }: HistoryEntry): void => {
    this.props.editor.setEditorState(state);
    this.close();
  };

  @action('Open the earlier inputs') private open(selectedIndex: number) {
    this.closing.dispose();
    this.isOpen = this.entries.length > 0;
    this.selectedIndex = selectedIndex;
  }

  private moveUp(event: KeyboardEvent) {
    if (!this.isOpen && !isCaretInFirstLine(this.props.editor)) return false;
    event.preventDefault();
    this.open(this.selectedIndex > 0 ? this.selectedIndex - 1 : this.entries.length - 1);
    return true;
  }

  private moveDown(event: KeyboardEvent) {
    if (!this.isOpen) return false;
    event.preventDefault();
    this.open((this.selectedIndex + 1) % this.entries.length);
    return true;
  }

  private choose(event: KeyboardEvent | null) {
    const entry = this.isOpen && this.entries[this.selectedIndex];
    if (!entry) return false;
    event?.preventDefault();
    this.restore(entry);
    return true;
  }

  private closeByOtherKey(event: KeyboardEvent) {
    if (!this.isOpen || ownKeys.has(event.key)) return false;
    if (event.key === 'Escape') event.stopPropagation(); // otherwise the layer around the editor would close as well
    this.close();
    return false;
  }
}
