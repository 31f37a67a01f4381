import { createLateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { LoggedInLayout } from '../logged-in/logged-in-layout.tsx';
import { OverlayView } from '../overlays/overlay-view.tsx';
import { Nav } from './nav.tsx';
import { NavigationView } from './navigation-view.tsx';

/** Provides the components that are only needed after the login: the layout, the navigation and its views. */
export class LoggedInAreaService {
  readonly LoggedInLayout = LoggedInLayout;
  readonly OverlayView = OverlayView;
  readonly Nav = Nav;
  readonly NavigationView = NavigationView;
  readonly DownloadView = createLateComponent(
    async () => (await import('../download/download-view.tsx')).DownloadView,
    ScreenPlaceholder,
  );
}
