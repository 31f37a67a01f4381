import type { SyntheticEvent } from 'react';

/** For what is pressed while the member writes: the field stays focused, and a phone's keyboard open. */
export const keepFocus = { onMouseDown: (event: SyntheticEvent) => event.preventDefault() };
