/*
 * Draws the Murvel amount as the value of a profile detail, with one component for the current
 * user and another for other members. Both are taken from the same service by a selector and
 * created once, at module level.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $MurvelDisplayComponents } from '#engagement/murvel-display/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import type { DetailValueProps } from './profile-detail.ts';

const OwnAmount = createLazyServiceComponent({
  service: $MurvelDisplayComponents,
  selector: components => components.CurrentUserMurvelDisplay,
});
const TheirAmount = createLazyServiceComponent({
  service: $MurvelDisplayComponents,
  selector: components => components.MurvelDisplay,
});

export function MurvelAmount({ user, isCurrentUser }: DetailValueProps) {
  // Only this display is told whose amount to show. The own display gets no id, so it can't serve
  // another member's profile.
  if (!isCurrentUser) return <TheirAmount id={user.id} numberFormat="none" />;
  return (
    <Flex>
      <OwnAmount type="amountOnly" numberFormat="none" firebaseContentType={AnalyticsCategory.ProfileOwnProfileview} />
    </Flex>
  );
}
