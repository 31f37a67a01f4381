import { useService } from '#core/container/container-context.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { $VotingLoopService } from '../service-ids.ts';
import { votingCandidatesEvent } from '../trackers.ts';
import type { Candidate } from '../voting-loop-service.ts';
import { Caption } from './caption.tsx';
import './cards.css';

/** Somebody's picture, which leads premium members to the profile and others to the premium membership. */
export function CandidateCard({ user, isPremium }: { user: Candidate; isPremium: boolean }) {
  const votes = useService($VotingLoopService);
  const loadProfiles = useServiceLoader($ProfileNavigationService);

  const openProfile = async () => {
    if (!isPremium) return votes.openShop();
    if (!user.userInfo) return;
    votingCandidatesEvent.track('Candidates_NicknameClicked');
    (await loadProfiles()).showProfileForUser(user.userInfo);
  };
  return (
    <div className="PicoraCard" {...getPressableDomProps({ pointerCallback: openProfile })}>
      <Image src={user.imageUrl} size="full" />
      <Caption {...user} isPremium={isPremium} />
    </div>
  );
}
