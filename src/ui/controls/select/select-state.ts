export interface SelectState {
  readonly open: boolean;
  readonly focused: boolean;
  /** The option under the pointer. */
  readonly highlightedIndex: number;
  /** The option reached by keyboard. Enter chooses it. */
  readonly activeIndex: number;
}

export const selectInitialState: SelectState = { open: false, focused: false, highlightedIndex: -1, activeIndex: -1 };

type SelectAction =
  | { readonly type: 'OpenDropdown' | 'ActivateIndex' | 'HighlightIndex'; readonly index: number }
  | { readonly type: 'CloseDropdown' | 'Focus' };

export function reduceSelectState(state: SelectState, action: SelectAction): SelectState {
  switch (action.type) {
    case 'OpenDropdown':
      return { open: true, focused: true, highlightedIndex: action.index, activeIndex: action.index };
    case 'CloseDropdown':
      return selectInitialState;
    case 'Focus':
      return { ...state, focused: true };
    case 'ActivateIndex':
      return { open: true, focused: true, highlightedIndex: -1, activeIndex: action.index };
    case 'HighlightIndex':
      return { ...state, open: true, focused: true, highlightedIndex: action.index };
  }
}

/**
 * Returns the index of the next option after the active one that begins with the letter. Starts over from the top if
 * there is none.
 */
export function findOptionByLetter(labels: readonly string[], letter: string, activeIndex: number): number {
  const begins = (label: string) => label.toLowerCase().startsWith(letter.toLowerCase());
  const following = labels.findIndex((label, index) => index > activeIndex && begins(label));
  return following >= 0 ? following : labels.findIndex(begins);
}
