import { lazy, Suspense } from 'react';
import type { RefreshSessionErrorFragment } from '#connection/operations/fragments/users.generated.ts';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';

const RefreshSessionErrorScreen = lazy(async () => ({
  default: (await import('#connection/session-error/refresh-session-error-screen.tsx')).RefreshSessionErrorScreen,
}));

/** Few members ever see it, so it is fetched when it is needed. */
export function SessionErrorScreen({ error }: { error: RefreshSessionErrorFragment }) {
  return (
    <Suspense fallback={<LoadingScreen />}>
      <RefreshSessionErrorScreen refreshSessionError={error} />
    </Suspense>
  );
}
