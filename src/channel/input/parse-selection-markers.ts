interface MarkedText {
  readonly text: string;
  readonly selection?: { readonly start: number; readonly end: number };
}

/**
 * Parses a text whose brackets mark the selection: in "Hallo [Name]!", "Name" is selected. If there is only one
 * bracket, the caret is placed at the end.
 */
export function parseSelectionMarkers(marked: string): MarkedText {
  const start = marked.indexOf('[');
  const opened = start < 0 ? marked : marked.slice(0, start) + marked.slice(start + 1);
  const end = start < 0 ? -1 : opened.indexOf(']', start);
  if (end < 0) return { text: opened };
  return { text: opened.slice(0, end) + opened.slice(end + 1), selection: { start, end } };
}
