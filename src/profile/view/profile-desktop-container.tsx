import { type ReactNode, type Ref, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useIsStackedLayout } from '#core/screen/use-screen.ts';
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
  innerRef: Ref<HTMLDivElement>;
  /** The profile or its editor, which covers the whole card. */
  children: ReactNode;
}

/**
 * The card in wide windows, with the member's picture on the left. A press next to it closes the view. On phones, the
 * same elements are rendered without boxes, so that unsaved text survives when a tablet is turned.
 */
export function ProfileDesktopContainer({ userId, innerRef, children }: ProfileDesktopContainerProps) {
  const views = useService($ViewService);
  const isStackedLayout = useIsStackedLayout();
  const hasRoomForBanner = useMediaQuery('(min-height: 756px)');
  const beganBeside = useRef(false);
  const isBeside = ({ originalEvent }: PressEvent) => originalEvent.target === originalEvent.currentTarget;
  const boxless = isStackedLayout ? 'contents' : undefined;
  return (
    <Flex
      innerRef={innerRef}
      className={isStackedLayout ? undefined : 'ProfileCardArea'}
      display={boxless}
      // Selecting text in the card and releasing the mouse next to it must not close the card.
      onPointerDown={event => {
        beganBeside.current = isBeside(event);
      }}
      onPress={event => {
        if (beganBeside.current && isBeside(event)) views.closeView(profileViewId);
      }}
    >
      <Flex
        className={isStackedLayout ? undefined : 'ProfileCard'}
        display={boxless}
        bg={isStackedLayout ? undefined : 'contentLightBg'}
        shadow="Shadow4"
      >
        {!isStackedLayout && (
          <div className="photo">
            <ProfilePicture userId={userId} />
          </div>
        )}
        <Flex className={isStackedLayout ? undefined : 'content'} display={boxless}>
          {children}
        </Flex>
      </Flex>
      {hasRoomForBanner && !isStackedLayout && (
        <Flex className="content-is-dark" position="absolute" insetX={0} bottom={0} justifyContent="center">
          <ProfileBanner />
        </Flex>
      )}
    </Flex>
  );
}
