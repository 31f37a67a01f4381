import { computed, observableRef } from 'mobx';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { drawsNothing } from '#core/modules/draws-nothing.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { $LoggedInAreaService, $OverlayService, $ViewService } from '../service-ids.ts';
import { ViewErrorBoundary } from '../views/view-error-boundary.tsx';
import type { ViewService } from '../views/view-service.ts';
import { type DisplayedOverlay, mergeDisplayedOverlays } from './displayed-overlays.ts';
import { readOverlayClock } from './overlay-clock.ts';
import type { OverlayEntry } from './overlay-handle.tsx';
import type { OverlayProvider, OverlayService } from './overlay-service.ts';

const OverlayView = createLazyServiceComponent({
  service: $LoggedInAreaService,
  selector: area => area.OverlayView,
  loading: drawsNothing,
});

/** Shows the views that are opened as overlays: profiles, app windows, and on phones the settings. */
export class ViewOverlayProvider implements OverlayProvider {
  static readonly inject = [$ViewService, $OverlayService] as const;

  readonly dispose = Disposable.fn();

  @observableRef private accessor displayed: readonly DisplayedOverlay[] = [];
  private shownCount = 0;

  constructor(views: ViewService, overlays: OverlayService) {
    this.dispose.track([
      overlays.registerOverlayProvider(this),
      Disposable.create(
        observeEffect({ name: 'update displayed overlays' }, () => {
          const { layers } = views.layout;
          this.setDisplayed('set displayed overlays', displayed =>
            mergeDisplayedOverlays(displayed, layers, visibleView => ({
              id: `view-${++this.shownCount}`,
              visibleView,
              hide: false,
              addedAt: readOverlayClock(),
            })),
          );
        }),
      ),
      // overlays must not stay open above the login page
      Disposable.create(() => overlays.closeAllOverlays()),
    ]);
  }

  /**
   * The order on the screen is set by `z-index` alone. If an element moved within the page, its `<iframe>`s would be
   * reloaded.
   */
  @computed get overlays(): readonly OverlayEntry[] {
    const entries = this.displayed.map(({ id, visibleView, hide, addedAt }, index) => ({
      id,
      addedAt,
      tag: visibleView.id,
      backgroundType: 'transparent' as const,
      zIndex: ZIndexLayer.OVERLAY + index,
      dispose: () => visibleView.close(),
      view: (
        <OverlayView
          hide={hide}
          isTopOverlay={!this.displayed.some((other, position) => position > index && !other.hide)}
          isSystemApp={visibleView.viewConfig.isSystemApp ?? false}
          onSwipeDown={() => visibleView.close()}
          onHidden={() => this.remove(id)}
        >
          <ViewErrorBoundary name={visibleView.id} content={visibleView} onClose={() => visibleView.close()}>
            {visibleView.renderedView.mainView}
          </ViewErrorBoundary>
        </OverlayView>
      ),
    }));
    return entries.sort((a, b) => a.addedAt - b.addedAt);
  }

  private remove(id: string): void {
    this.setDisplayed('remove displayed overlay', displayed => displayed.filter(overlay => overlay.id !== id));
  }

  private setDisplayed(
    name: string,
    change: (displayed: readonly DisplayedOverlay[]) => readonly DisplayedOverlay[],
  ): void {
    runNamedAction(name, () => {
      this.displayed = change(this.displayed);
    });
  }
}
