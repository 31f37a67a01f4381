/*
 * Renders a candidate's picture and caption as one card that can be both pressed and dragged. To
 * tell the two apart, it remembers where the pointer went down and stops a click that ends too far
 * away during the capture phase, before the handlers of the bubble phase see it.
 */
import { type MouseEvent, type PointerEvent, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import { $VotingLoopService } from '../service-ids.ts';
import { votingCandidatesEvent } from '../trackers.ts';
import type { Candidate } from '../voting-loop-service.ts';
import { Caption } from './caption.tsx';
import './cards.css';

/** A press that has moved further, in px, was meant to drag the card. */
const LONGEST_MOVE = 10;

/** A candidate's picture. Pressing it opens the profile for premium members, and the premium shop for others. */
export function CandidateCard({ user, isPremium }: { user: Candidate; isPremium: boolean }) {
  const votes = useService($VotingLoopService);
  const withProfiles = usePressWithService($ProfileNavigationService);
  // A ref, since a new position needn't render the card again.
  const start = useRef({ x: 0, y: 0 });

  const openProfile = () => {
    // Waiting cards have no userInfo. Pressing one still opens the shop for members without
    // premium, but does nothing for the others.
    const { userInfo } = user;
    if (!isPremium) {
      votes.openShop();
    } else if (userInfo) {
      votingCandidatesEvent.track('Candidates_NicknameClicked');
      withProfiles(profiles => profiles.showProfileForUser(userInfo));
    }
  };
  return (
    <div
      className="PicoraCard"
      {...getPressableDomProps({ pointerCallback: openProfile })}
      onPointerDown={({ clientX, clientY }: PointerEvent) => {
        start.current = { x: clientX, y: clientY };
      }}
      onClickCapture={(event: MouseEvent) => {
        const { x, y } = start.current;
        // A click made by keyboard has a detail of 0 and no pointer position to compare.
        const isByPointer = event.detail > 0;
        // A move of 6 px across and 8 px down is exactly 10 and still a press; 8 and 8 give about
        // 11.3 and are stopped.
        if (isByPointer && Math.hypot(event.clientX - x, event.clientY - y) > LONGEST_MOVE) event.stopPropagation();
      }}
    >
      <Image src={user.imageUrl} size="full" />
      <Caption {...user} isPremium={isPremium} />
    </div>
  );
}
