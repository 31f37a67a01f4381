import { createContext } from 'react';

/** Present inside a view that is shown as a layer, though its place is beside or instead of the chat. */
export const OverlayViewContext = createContext<{ close(): void } | null>(null);
