/*
 * Offers the nick history behind an overflow button with a single menu entry. The button lives
 * inside the profile and owns the navigation; the menu is shown by the overlay service and gets
 * the navigation as a callback. Choosing the entry closes the menu and then calls back into the
 * profile.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import nickSwitchPicture from '#ui/pictures/profile/nick-switch.svg';
import { profileNavigation } from './profile-router.ts';

const texts = defineTexts({
  history: { id: 'profile.overflow.nickhistory', de: 'Nickname-Verlauf', en: 'Nickname history' },
});

interface NickHistoryMenuProps extends ContextMenuAnchor {
  /** Passed as a prop, because the menu is rendered outside the profile and can't navigate in it. */
  openHistory: () => void;
}

function NickHistoryMenu({ openHistory, ...anchor }: NickHistoryMenuProps) {
  const i18n = useService($I18n);
  const close = useCloseThisOverlay();
  // The callback belongs to the button, not to the menu, so it can still be called after the menu
  // has been closed.
  const choose = () => {
    close();
    openHistory();
  };
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      <ContextMenuEntry icon={NickSwitchIcon} text={i18n.format(texts.history)} onClick={choose} />
    </ContextMenu>
  );
}

/**
 * Wraps the picture as a component, which is what the entry's icon prop takes. The 19 by 13 px
 * picture is centered in a 24 px square.
 */
function NickSwitchIcon() {
  return (
    <Flex size={24} placeItems="center">
      <Image src={nickSwitchPicture} width={19} height={13} />
    </Flex>
  );
}

/**
 * Has no id function, unlike the quick whois menu, since the props don't name a user.
 */
const nickHistoryMenuOverlay = new OverlayFactory(NickHistoryMenu);

/** A button whose menu opens the list of the member's earlier nicks. */
export function NickHistoryButton() {
  const overlays = useService($OverlayService);
  // Has to be taken here, within the profile's router, and is then carried to the menu in
  // openHistory.
  const navigate = profileNavigation.useNavigate();
  const openHistory = () => navigate('nickHistory');
  return (
    <OverflowMenuButton
      showOverflowMenu={(chevronX, chevronY, chevronWidth, chevronHeight) => {
        // The rectangle of the pressed chevron, by which the menu is placed.
        const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
        overlays.showOverlayIfNotVisible(nickHistoryMenuOverlay, { ...anchor, openHistory });
      }}
    />
  );
}
