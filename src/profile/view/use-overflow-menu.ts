import { useService } from '#core/container/container-context.ts';
import type { OverlayFactory } from '#shell/overlays/overlay-factory.ts';
import { $OverlayService } from '#shell/service-ids.ts';
import type { ShowContextMenu } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';

/**
 * Returns the props of a button that opens a menu. Pass `isOwn` if several buttons use the same menu. In an observer
 * component, the button looks active while its menu is open.
 */
export function useOverflowMenu<TProps extends ContextMenuAnchor, TData>(
  menu: OverlayFactory<TProps, TData>,
  props: Omit<NoInfer<TProps>, keyof ContextMenuAnchor>,
  isOwn?: (data: TData) => boolean,
) {
  const overlays = useService($OverlayService);
  const showOverflowMenu: ShowContextMenu = (chevronX, chevronY, chevronWidth, chevronHeight) => {
    const anchor: ContextMenuAnchor = { chevronX, chevronY, chevronWidth, chevronHeight };
    overlays.showOverlayIfNotVisible(menu, { ...props, ...anchor } as TProps);
  };
  return { showOverflowMenu, isMenuActive: overlays.findOverlay(menu.getFilter(isOwn)) !== undefined };
}
