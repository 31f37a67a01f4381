import { type ReactNode, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import type { PressEvent } from '#ui/layout/press.ts';
import { useMediaQuery } from '#ui/layout/use-media-query.ts';
import { profileViewId } from '../service-ids.ts';
import { ProfileBanner } from './profile-banner.tsx';
import { ProfilePicture } from './profile-picture.tsx';
import './profile-card.css';

interface ProfileDesktopContainerProps {
  userId: string;
  /** The profile or its editor; lies over the whole card. */
  children: ReactNode;
}

/** The card of wide windows, with the member's picture at its left. A press beside it closes the view. */
export function ProfileDesktopContainer({ userId, children }: ProfileDesktopContainerProps) {
  const views = useService($ViewService);
  const hasRoomForBanner = useMediaQuery('(min-height: 756px)');
  const beganBeside = useRef(false);
  const isBeside = ({ originalEvent }: PressEvent) => originalEvent.target === originalEvent.currentTarget;
  return (
    <Flex
      className="ProfileCardArea"
      // Whoever selects text in the card and lets go beside it hasn't pressed beside it.
      onPointerDown={event => {
        beganBeside.current = isBeside(event);
      }}
      onPress={event => {
        if (beganBeside.current && isBeside(event)) views.closeView(profileViewId);
      }}
    >
      <Flex className="ProfileCard" bg="contentLightBg" shadow="Shadow4">
        <div className="photo">
          <ProfilePicture userId={userId} />
        </div>
        <div className="content">{children}</div>
      </Flex>
      {hasRoomForBanner && (
        <Flex className="content-is-dark" position="absolute" insetX={0} bottom={0} justifyContent="center">
          <ProfileBanner />
        </Flex>
      )}
    </Flex>
  );
}
