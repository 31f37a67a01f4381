/*
 * Puts the overflow menu of the quick whois card into an overlay of its own. A press on the button
 * passes the chevron's rectangle and the user to the overlay service, and the menu builds its
 * entries from the actions that useMemberActions returns. The same tracking function receives the
 * menu's opening and closing, the choices and the outcomes of requests.
 */
import { useService } from '#core/container/container-context.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { type MemberAction, useMemberActions } from '../actions/use-member-actions.ts';
import { useQuickWhoisTracking } from './quick-whois-tracking.ts';
import type { QuickWhoisUser } from './quick-whois-user.ts';

interface QuickWhoisOverflowMenuProps extends ContextMenuAnchor {
  user: QuickWhoisUser;
}

function QuickWhoisOverflowMenu({ user, ...anchor }: QuickWhoisOverflowMenuProps) {
  const close = useCloseThisOverlay();
  const track = useQuickWhoisTracking();
  const { friendship, watchlist, kiss, murvel } = useMemberActions(user, { onRequestOutcome: track });
  // The returned function is the counterpart of the opening event, so a menu that is dismissed
  // without a choice is logged as closed too.
  useOnceShown(() => {
    track('Menu_Opened');
    return () => track('Menu_Closed');
  });

  // Closing comes last, after the choice is tracked and the action has been started. The action's
  // return value isn't awaited, so the menu doesn't stay open for it.
  const run = (action: MemberAction) => {
    track(`Menu_${action.report}`);
    action.run();
    close();
  };
  // Leaves out undefined actions first, so that the index used for the dividers counts visible
  // entries only.
  const offered = [friendship, watchlist, kiss, murvel].filter(action => action !== undefined);
  return (
    <ContextMenu {...anchor} closeContextMenu={close}>
      {offered.flatMap((action, index) => [
        index > 0 && <LineDivider key={`above ${action.report}`} />,
        <ContextMenuEntry key={action.report} icon={action.icon} text={action.text} onClick={() => run(action)} />,
      ])}
    </ContextMenu>
  );
}

/**
 * The user's id identifies the open menu. QuickWhois filters by it to find out whether the menu of
 * its own member is open.
 */
export const quickWhoisMenuOverlay = new OverlayFactory<QuickWhoisOverflowMenuProps, string>(
  QuickWhoisOverflowMenu,
  ({ user }) => user.id,
);

export function QuickWhoisOverflowButton({ user }: { user: QuickWhoisUser }) {
  const overlays = useService($OverlayService);
  return (
    <OverflowMenuButton
      showOverflowMenu={(chevronX, chevronY, chevronWidth, chevronHeight) => {
        const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
        overlays.showOverlayIfNotVisible(quickWhoisMenuOverlay, { ...anchor, user });
      }}
    />
  );
}
