/*
 * Shows a menu of actions for one member and reports how it is used. The button hands its chevron
 * rectangle and the user to the overlay service, which shows the menu through the factory. The
 * menu takes its actions from useMemberActions, draws an entry for each one that is defined, and
 * closes itself after a choice.
 */
import { useEffect } from 'react';
import { useService } from '#core/container/container-context.ts';
import { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry } from '#ui/overlays/context-menu-entry.tsx';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { type MemberAction, useMemberActions } from '../actions/use-member-actions.ts';
import { useQuickCardTracking } from './quick-card-tracking.ts';
import type { QuickCardUser } from './quick-card-user.ts';

interface QuickCardMenuProps extends ContextMenuAnchor {
  user: QuickCardUser;
}

function QuickCardMenu({ user, ...anchor }: QuickCardMenuProps) {
  const close = useCloseThisOverlay();
  const track = useQuickCardTracking();
  const { friendship, watchlist, kiss, murvel } = useMemberActions(user, { onOutcome: track });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once each
  useEffect(() => {
    track('Menu_Opened');
    return () => track('Menu_Closed');
  }, []);

  // The choice is tracked before the action runs, and the menu closes last. A choice therefore
  // logs its own item ahead of the Menu_Closed that the effect's cleanup logs on unmount.
  const run = (action: MemberAction) => {
    track(`Menu_${action.report}`);
    action.run();
    close();
  };
  // Actions that don't apply are undefined and must go before the dividers are placed. If only
  // friendship and kiss remain, index 0 gets no line and index 1 gets one above it, so the menu
  // never starts or ends with a line.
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

export const quickCardMenu = new OverlayFactory<QuickCardMenuProps, string>(QuickCardMenu, ({ user }) => user.id);

export function QuickCardMenuButton({ user }: { user: QuickCardUser }) {
  const overlays = useService($OverlayService);
  return (
    <OverflowMenuButton
      showOverflowMenu={(chevronX, chevronY, chevronWidth, chevronHeight) => {
        const anchor = { chevronX, chevronY, chevronWidth, chevronHeight };
        overlays.showOverlayIfNotVisible(quickCardMenu, { ...anchor, user });
      }}
    />
  );
}
