import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { IconFriendRemove } from '#ui/icons/profile-icons.ts';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $MatchesService } from '../service-ids.ts';
import { matchesTexts } from './matches-texts.ts';

interface RemoveMatchMenuProps extends ContextMenuAnchor {
  userId: string;
}

const RemoveMatchMenu = createInjectedComponent(
  {
    name: 'RemoveMatchMenu',
    inject: { i18n: $I18n, matches: $MatchesService, snackbars: $SnackbarService },
    props: declareProps<RemoveMatchMenuProps>(),
  },
  function RemoveMatchMenu({ i18n, matches, snackbars, userId, ...anchor }) {
    const close = useCloseThisOverlay();
    const remove = async () => {
      close();
      if (!(await matches.removeMatch(userId))) snackbars.showGenericError();
    };
    return (
      <ContextMenu {...anchor} closeContextMenu={close}>
        <ContextMenuEntry icon={IconFriendRemove} text={i18n.format(matchesTexts.remove)} onClick={remove} />
      </ContextMenu>
    );
  },
);

/** Identified by the member id of the match. */
export const removeMatchMenu = new OverlayFactory<RemoveMatchMenuProps, string>(
  RemoveMatchMenu,
  ({ userId }) => userId,
);
