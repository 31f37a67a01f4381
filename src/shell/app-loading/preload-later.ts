import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import type { LateComponent } from '#core/modules/late-component.tsx';

const LONGEST_IDLE_WAIT_MS = 10_000;

/**
 * Preloads a screen after the first one has been shown and the page is idle, so that it opens at once when the member
 * wants it.
 */
export async function preloadLater<TProps>(
  { firstScreen }: Pick<AuthenticatedClientService, 'firstScreen'>,
  screen: LateComponent<TProps>,
): Promise<void> {
  await firstScreen.shown;
  runWhenIdle(screen.preload, LONGEST_IDLE_WAIT_MS);
}
