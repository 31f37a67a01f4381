import { computed, observableRef } from 'mobx';
import { observeEffect, runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $LoggedInAreaService, $OverlayService, $ViewService } from '../service-ids.ts';
import { PlaceBoundary } from '../views/place-boundary.tsx';
import type { ViewService } from '../views/view-service.ts';
import { type DisplayedOverlay, mergeDisplayedOverlays } from './displayed-overlays.ts';
import type { OverlayEntry } from './overlay-handle.tsx';
import type { OverlayProvider, OverlayService } from './overlay-service.ts';

const OverlayView = createLazyServiceComponent({ service: $LoggedInAreaService, selector: area => area.OverlayView });

/** Shows the views that lie over the others: profiles, app windows, and on a phone the settings. */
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
          const current = [...views.layout.overlays, ...views.layout.additionalOverlays];
          this.setDisplayed('set displayed overlays', displayed =>
            mergeDisplayedOverlays(displayed, current, visibleView => ({
              id: `view-${++this.shownCount}`,
              visibleView,
              hide: false,
              addedAt: Date.now(),
            })),
          );
        }),
      ),
      // what a member has opened over the views must not stay above the login page
      Disposable.create(() => overlays.closeAllOverlays()),
    ]);
  }

  @computed get overlays(): readonly OverlayEntry[] {
    return this.displayed.map(({ id, visibleView, hide, addedAt }, index) => ({
      id,
      addedAt,
      tag: visibleView.id,
      backgroundType: 'transparent',
      dispose: () => visibleView.close(),
      view: (
        <OverlayView
          hide={hide}
          stackIndex={index}
          isTopOverlay={!this.displayed.some((other, position) => position > index && !other.hide)}
          isSystemApp={visibleView.viewConfig.isSystemApp ?? false}
          onSwipeDown={() => visibleView.close()}
          onHidden={() => this.remove(id)}
        >
          <PlaceBoundary name={visibleView.id} content={visibleView} onClose={() => visibleView.close()}>
            {visibleView.renderedView.mainView}
          </PlaceBoundary>
        </OverlayView>
      ),
    }));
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
