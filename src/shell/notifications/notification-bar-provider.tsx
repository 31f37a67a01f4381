import type { ReactNode } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { ErrorBoundary } from '#core/failures/error-boundary.tsx';
import { $ScreenService } from '#core/service-ids.ts';
import { MissingContent } from '#ui/feedback/missing-content.tsx';
import { FullscreenLayer } from '#ui/layout/layers.tsx';
import { closeMenus } from '#ui/overlays/escape-key.ts';
import { $NotificationBarService } from '../service-ids.ts';
import { NotificationBarEntry } from './notification-bar-entry.tsx';

/** Shows the current notification above its children and all overlays. */
export const NotificationBarProvider = createInjectedComponent(
  {
    name: 'NotificationBarProvider',
    inject: { bar: $NotificationBarService, screen: $ScreenService },
    props: declareProps<{ children: ReactNode }>(),
  },
  function NotificationBarProvider({ bar, screen, children }) {
    const { currentNotification } = bar;
    return (
      <>
        {children}
        {currentNotification && (
          <FullscreenLayer key={currentNotification.id} pointerEvents="none">
            <div
              className={`Mur-NotificationPlace${screen.screenWidth === 'XS' ? ' tiny' : ''}`}
              onClickCapture={closeMenus} // because open menus would cover what the notification opens
            >
              <ErrorBoundary
                name="Notification"
                fallback={() => <MissingContent onShown={currentNotification.onComponentHidden} />}
              >
                <NotificationBarEntry notification={currentNotification} />
              </ErrorBoundary>
            </div>
          </FullscreenLayer>
        )}
      </>
    );
  },
);
