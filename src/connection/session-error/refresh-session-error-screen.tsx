/*
 * Chooses what a member sees after a refused session. The injected component adds the auth and
 * analytics services to the error passed as a prop. `isLocked` then decides both which event is
 * logged and which screen is rendered, so the two agree for the same error.
 */
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { $FirebaseAnalyticsService } from '#core/service-ids.ts';
import type { AuthService } from '../auth/auth-service.ts';
import type { RefreshSessionErrorFragment, UserWithLockInfoFragment } from '../operations/fragments/users.generated.ts';
import { $AuthService } from '../service-ids.ts';
import { GenericErrorMessageScreen } from './generic-error-message-screen.tsx';
import { type LockedUser, LockInfoScreen } from './lock-info-screen.tsx';

interface RefreshSessionErrorScreenProps {
  readonly refreshSessionError: RefreshSessionErrorFragment;
}

/** Whether the member is locked. False if the data is incomplete. */
const isLocked = (user: UserWithLockInfoFragment | null | undefined): user is LockedUser =>
  Boolean(user?.lockInfo) && user?.lockInfo.__typename !== 'UnlockedLockInfo';

/**
 * The keys must match those under `inject` below, because the view receives the services as props
 * of these names.
 */
interface Services {
  readonly auth: AuthService;
  readonly analytics: FirebaseAnalyticsService;
}

function RefreshSessionErrorScreenView({
  refreshSessionError: { user, formattedErrorMessage },
  auth,
  analytics,
}: RefreshSessionErrorScreenProps & Services) {
  // Logging goes through the hook instead of the render itself, which React may repeat.
  useOnceShown(() => {
    analytics.logEvent(
      'Client_Connection',
      isLocked(user) ? 'Error_UserLocked' : 'Error_ConnectionCouldNotBeEstabilshed',
    );
  });

  // Both screens get this as their `logout`. It clears the stored error and doesn't call the
  // logout of the auth service.
  const logout = () => auth.clearError();
  return isLocked(user) ? (
    <LockInfoScreen logout={logout} userWithLockInfo={user} />
  ) : (
    <GenericErrorMessageScreen logout={logout} errorMessage={formattedErrorMessage} />
  );
}

/** Shown instead of the login page when the service has refused a session. */
export const RefreshSessionErrorScreen = createInjectedComponent(
  {
    name: 'RefreshSessionErrorScreen',
    inject: { auth: $AuthService, analytics: $FirebaseAnalyticsService },
    props: declareProps<RefreshSessionErrorScreenProps>(),
  },
  RefreshSessionErrorScreenView,
);
