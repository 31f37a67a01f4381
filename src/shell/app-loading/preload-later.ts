import { watchTruthyOnce } from '#core/container/reactions.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { LateComponent } from '#core/modules/late-component.tsx';
import type { AppLoadingService } from './app-loading-service.ts';

const LONGEST_IDLE_WAIT_MS = 10_000;

/** Fetches a screen once the first one stands and the page is idle, so that a press on its entry finds it there. */
export function preloadLater<TProps>(appLoading: AppLoadingService, screen: LateComponent<TProps>) {
  return watchTruthyOnce(
    { name: 'Fetch a screen before it is opened', fireImmediately: true },
    () => appLoading.isReady,
    () => runWhenIdle(screen.preload, LONGEST_IDLE_WAIT_MS),
  );
}
