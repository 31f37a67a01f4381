/*
 * Shows the two mentor system pages as messenger screens, each getting its initial tab from the
 * route and its component from a service loaded on demand.
 */
import { LoadService } from '#core/modules/load-service.tsx';
import { $MentorService } from '#engagement/mentor/service-ids.ts';
import { messengerNavigation } from './messenger-router.ts';

export function MentorSystemRewardsRoute() {
  // Without parameters `tab` is undefined, and the page receives no initial tab.
  const tab = messengerNavigation.useParams('mentorsystem-rewards')?.tab;
  return (
    <LoadService service={$MentorService}>
      {({ MentorSystemRewards }) => <MentorSystemRewards initialTab={tab} />}
    </LoadService>
  );
}

export function MentorSystemAboutRoute() {
  const tab = messengerNavigation.useParams('mentorsystem-about')?.tab;
  return (
    <LoadService service={$MentorService}>
      {({ MentorSystemAbout }) => <MentorSystemAbout initialTab={tab} />}
    </LoadService>
  );
}
