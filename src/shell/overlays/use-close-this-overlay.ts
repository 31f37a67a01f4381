import { useService } from '#core/container/container-context.ts';
import { $ThisVisibleOverlay } from '../service-ids.ts';

/** Returns a function that closes the overlay around the component. */
export const useCloseThisOverlay = () => useService($ThisVisibleOverlay).dispose;
