import { useService } from '#core/container/container-context.ts';
import { $ThisVisibleOverlay } from '../service-ids.ts';

export const useCloseThisOverlay = () => useService($ThisVisibleOverlay).dispose;
