import { useService } from '#core/container/container-context.ts';
import { $ThisVisibleOverlay } from '../service-ids.ts';

/** Closes the overlay that the component is shown in. */
export const useCloseThisOverlay = () => useService($ThisVisibleOverlay).dispose;
