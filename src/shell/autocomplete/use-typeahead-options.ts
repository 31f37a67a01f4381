import { useLexicalComposerContext } from '@lexical/react/LexicalComposerContext';
import {
  BLUR_COMMAND,
  COMMAND_PRIORITY_HIGH,
  FOCUS_COMMAND,
  KEY_ARROW_DOWN_COMMAND,
  KEY_ARROW_UP_COMMAND,
  KEY_ENTER_COMMAND,
  KEY_ESCAPE_COMMAND,
  KEY_TAB_COMMAND,
  type LexicalCommand,
  mergeRegister,
} from 'lexical';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

/** How long the menu stays open after the input has lost the focus, in ms. Gives a press on the menu time to arrive. */
export const BLUR_DELAY_MS = 100;

type TypeaheadKey = 'Enter' | 'Tab';

interface TypeaheadParams<TOption> {
  /** Called when an option is chosen with the keyboard. The menu itself handles clicks. */
  onOptionSelected: (option: TOption, key: TypeaheadKey) => void;
  /** Whether the Enter key that chooses the option is also passed on to the editor, which may then send the text. */
  retriggerEnter?: (option: TOption) => boolean;
  initialOptions?: readonly TOption[];
}

interface TypeaheadState<TOption> {
  readonly options: readonly TOption[];
  /** The option selected with the keyboard, or −1. */
  readonly selectedIndex: number;
  /** The option under the pointer. */
  readonly highlightedIndex: number;
}

const closed = { options: [], selectedIndex: -1, highlightedIndex: -1 };

const open = <TOption>(options: readonly TOption[]): TypeaheadState<TOption> =>
  options.length > 0 ? { options, selectedIndex: 0, highlightedIndex: 0 } : closed;

/** Manages the suggestions of an editor and their keyboard control. Must be used inside the editor's context. */
export function useTypeaheadOptions<TOption>(params: TypeaheadParams<TOption>) {
  const [editor] = useLexicalComposerContext();
  const [state, setState] = useState<TypeaheadState<TOption>>(() => open(params.initialOptions ?? []));
  const { options, selectedIndex } = state;
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  const setOptions = useCallback((next: readonly TOption[]) => {
    clearTimeout(closing.current);
    setState(open(next));
  }, []);
  const unsetOptions = useCallback(() => setState(closed), []);
  const setHighlightedIndex = useCallback(
    (highlightedIndex: number) => setState(current => ({ ...current, highlightedIndex })),
    [],
  );

  const move = useStableCallback((step: 1 | -1, event: KeyboardEvent | null) => {
    if (options.length === 0) return false;
    event?.preventDefault();
    const next = selectedIndex + step;
    setState({ ...state, selectedIndex: next < 0 ? options.length - 1 : next % options.length });
    return true;
  });
  const choose = useStableCallback((key: TypeaheadKey, event: KeyboardEvent | null) => {
    const option = options[selectedIndex];
    if (option === undefined) return false;
    event?.preventDefault();
    params.onOptionSelected(option, key);
    if (key === 'Enter' && params.retriggerEnter?.(option)) {
      setTimeout(() => editor.dispatchCommand(KEY_ENTER_COMMAND, null));
    }
    return true;
  });
  const closeByKey = useStableCallback((event: KeyboardEvent) => {
    if (options.length === 0) return false;
    event.stopPropagation(); // otherwise the layer around the editor would close as well
    unsetOptions();
    return true;
  });

  useEffect(() => {
    const listen = <T>(command: LexicalCommand<T>, listener: (payload: T) => boolean) =>
      editor.registerCommand(command, listener, COMMAND_PRIORITY_HIGH);
    const end = mergeRegister(
      listen(KEY_ARROW_DOWN_COMMAND, event => move(1, event)),
      listen(KEY_ARROW_UP_COMMAND, event => move(-1, event)),
      listen(KEY_ENTER_COMMAND, event => choose('Enter', event)),
      listen(KEY_TAB_COMMAND, event => choose('Tab', event)),
      listen(KEY_ESCAPE_COMMAND, closeByKey),
      listen(FOCUS_COMMAND, () => {
        clearTimeout(closing.current);
        return false;
      }),
      listen(BLUR_COMMAND, () => {
        closing.current = setTimeout(unsetOptions, BLUR_DELAY_MS);
        return false;
      }),
    );
    return () => {
      end();
      clearTimeout(closing.current);
    };
  }, [editor, move, choose, closeByKey, unsetOptions]);

  return { ...state, setHighlightedIndex, setOptions, unsetOptions };
}
