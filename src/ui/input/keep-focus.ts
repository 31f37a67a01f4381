import type { SyntheticEvent } from 'react';

/**
 * Props for elements that are pressed while the member writes. The field keeps the focus, so a phone's keyboard stays
 * open.
 */
export const keepFocus = { onMouseDown: (event: SyntheticEvent) => event.preventDefault() };
