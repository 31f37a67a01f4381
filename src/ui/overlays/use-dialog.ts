import { createContext, useId, useRef } from 'react';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { useDialogFocus } from './dialog-focus.ts';
import { useEscape } from './escape-key.ts';

/** The id for a dialog's headline, so that screen readers announce it as the dialog's name. */
export const HeadlineIdContext = createContext<string | undefined>(undefined);

/** Returns the props that make a box a dialog. Escape and "back" call `close`. */
export function useDialog(close: (() => void) | undefined) {
  useEscape(close);
  return useDialogBox();
}

/** Like `useDialog`, but for a box inside a layer that handles Escape and "back" itself. */
export function useDialogBox() {
  const innerRef = useRef<HTMLDivElement>(null);
  const headlineId = useId();
  const keepFocus = useDialogFocus(innerRef);
  const dialogProps = {
    innerRef,
    ariaRole: 'dialog',
    'aria-modal': true,
    ariaLabelledBy: headlineId,
    tabIndex: -1,
    onKeyDown: keepFocus,
    style: { outline: 'none' },
  } satisfies BoxProps;
  return { headlineId, dialogProps };
}
