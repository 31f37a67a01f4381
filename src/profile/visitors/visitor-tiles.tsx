/*
 * Draws the tiles of the visitors row: one kind for a member with picture and online badge, and
 * one for the button that leads to more. Both put their content into the same base tile, which
 * handles the press, the hover effect and the one-line label. That keeps them equally wide, as the
 * row's calculation of free places requires.
 */
import type { ReactNode } from 'react';
import { $UserDataComponents } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { StatusDotSize } from '#ui/controls/badges.tsx';
import { IconMoreHorizontal } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';

/**
 * The panel divides its width by this and the gap, so a change here also changes how many visitors
 * fit.
 */
export const visitorTileWidth = 56;
export const visitorTileGap = 8;

interface VisitorTileProps {
  label: string;
  isNew?: boolean;
  onClick: () => void;
  children: ReactNode;
}

function VisitorTile({ label, isNew = false, onClick, children }: VisitorTileProps) {
  const { hovered, bind } = useHover();
  // New wins over hovered, so the highlight colour of a new visitor doesn't change under the
  // pointer.
  const state = isNew ? 'highlighted' : hovered ? 'primary' : 'secondary';
  // Without flexShrink 0, a narrow row could squeeze the tiles below the width that the panel
  // reckons with.
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: onClick })}
      {...bind}
      width={visitorTileWidth}
      flexShrink={0}
      alignItems="center"
      gap="tiny"
    >
      {children}
      <Text type="body2" state={state} bold={isNew || hovered} numberOfLines={1} textAlign="center">
        {label}
      </Text>
    </FlexCol>
  );
}

interface VisitorItemProps {
  id: string;
  nick: string;
  isNew: boolean;
  blurred: boolean;
  onClick: () => void;
}

/**
 * Shows nick as it is given; blurred affects the picture, so the caller has to pass a substitute
 * name itself.
 */
export function VisitorItem({ id, nick, isNew, blurred, onClick }: VisitorItemProps) {
  const { UserOnlineStatusBadge } = useService($UserDataComponents);
  return (
    <VisitorTile label={nick} isNew={isNew} onClick={onClick}>
      <UserImage
        type={UserImageType.MESSENGER}
        userId={id}
        blurred={blurred}
        onlineBadge={<UserOnlineStatusBadge userId={id} size={StatusDotSize.NORMAL} />}
      />
    </VisitorTile>
  );
}

/**
 * Never marked as new, since isNew falls back to false.
 */
export function VisitorsOverflowTile({ text, onClick }: { text: string; onClick: () => void }) {
  return (
    <VisitorTile label={text} onClick={onClick}>
      <Flex
        size={visitorTileWidth}
        placeItems="center"
        borderWidth="base"
        borderStyle="solid"
        borderColor="inputFieldBorder"
        borderRadius="circle"
      >
        <IconMoreHorizontal size="large" />
      </Flex>
    </VisitorTile>
  );
}
