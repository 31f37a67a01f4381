import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { namedObserver } from '#core/container/named-observer.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { IconFriendRemove } from '#ui/icons/profile-icons.ts';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $ProfileNavigationService } from '../../service-ids.ts';
import type { FriendRequestUser } from '../friend-request.ts';
import { $FriendRequestsService } from '../service-ids.ts';
import { MemberLine } from './member-line.tsx';

const texts = defineTexts({
  withdraw: { id: 'friendrequests.sent.remove', de: 'Anfrage zurückziehen', en: 'Withdraw request' },
});

interface WithdrawFriendRequestMenuProps extends ContextMenuAnchor {
  requestUserId: string;
}

const WithdrawFriendRequestMenu = createInjectedComponent(
  {
    name: 'WithdrawFriendRequestMenu',
    inject: { i18n: $I18n, friendRequests: $FriendRequestsService },
    props: declareProps<WithdrawFriendRequestMenuProps>(),
  },
  function WithdrawFriendRequestMenu({ i18n, friendRequests, requestUserId, ...anchor }) {
    const close = useCloseThisOverlay();
    const logEvent = useLogEvent();
    const withdraw = () => {
      logEvent('Contacts_Friendrequests', 'SentRequest_Removed');
      friendRequests.cancelFriendRequest(requestUserId);
      close();
    };
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        <ContextMenuEntry icon={IconFriendRemove} text={i18n.format(texts.withdraw)} onClick={withdraw} />
      </ContextMenu>
    );
  },
);

const withdrawMenu = new OverlayFactory<WithdrawFriendRequestMenuProps, string>(
  WithdrawFriendRequestMenu,
  ({ requestUserId }) => requestUserId,
);

/** A friend request that the member has sent, with a menu to withdraw it. */
export const SentFriendRequestRow = namedObserver<{ user: FriendRequestUser }>('SentFriendRequestRow', ({ user }) => {
  const overlays = useService($OverlayService);
  const withProfiles = usePressWithService($ProfileNavigationService);
  const logEvent = useLogEvent();
  const showReceiver = () => {
    logEvent('Contacts_Friendrequests', 'SentRequest_ProfileOpened');
    withProfiles(profiles => profiles.showProfileForUser(user));
  };
  return (
    <ChevronMenuButton
      position="bottom"
      chevronBackgroundColor="transparent"
      isMenuActive={Boolean(overlays.findOverlay(withdrawMenu.getFilter(userId => userId === user.id)))}
      showContextMenu={(chevronX, chevronY, chevronWidth, chevronHeight) =>
        overlays.showOverlayIfNotVisible(withdrawMenu, {
          requestUserId: user.id,
          chevronX,
          chevronY,
          chevronWidth,
          chevronHeight,
        })
      }
    >
      <Flex
        {...getPressableProps({ pointerCallback: showReceiver })}
        height={88}
        px="base"
        gap="base"
        alignItems="center"
        hoverBg="listHoverAtom"
      >
        <UserImage
          type={UserImageType.MESSENGER}
          url={user.profilePicture.urlCustomSizeSquare}
          overlayUrls={user.profilePictureOverlays}
        />
        <MemberLine user={user} type="subtitle" />
      </Flex>
    </ChevronMenuButton>
  );
});
