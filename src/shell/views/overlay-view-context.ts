import { createContext } from 'react';

/** Set inside a view that is shown as a layer although it normally has a slot of its own. */
export const OverlayViewContext = createContext<{ close(): void } | null>(null);
