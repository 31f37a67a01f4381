import { createContext, useId, useRef } from 'react';
import type { BoxProps } from '#ui/layout/box-props.ts';
import { useDialogFocus } from './dialog-focus.ts';
import { useEscape } from './escape-key.ts';

/** A headline that takes this id names the dialog for screen readers. */
export const HeadlineIdContext = createContext<string | undefined>(undefined);

/** The properties that make a box a dialog, which Escape and "back" close. */
export function useDialog(close: (() => void) | undefined) {
  useEscape(close);
  return useDialogBox();
}

/** The same for a box inside of a layer that has its own way out. */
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
