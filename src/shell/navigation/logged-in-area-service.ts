import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { $MessageFormatProvider } from '#core/service-ids.ts';
import { LoggedInLayout } from '../logged-in/logged-in-layout.tsx';
import { OverlayView } from '../overlays/overlay-view.tsx';
import { Nav } from './nav.tsx';
import { navigationFormats } from './navigation-texts.ts';
import { NavigationView } from './navigation-view.tsx';

/** Lends what only members see: the layout, the navigation around the views, and the views that belong to it. */
export class LoggedInAreaService {
  static readonly inject = [$MessageFormatProvider] as const;

  readonly LoggedInLayout = LoggedInLayout;
  readonly OverlayView = OverlayView;
  readonly Nav = Nav;
  readonly NavigationView = NavigationView;
  readonly DownloadView = createLateComponent(async () => {
    const [{ DownloadView }, { downloadFormats }] = await Promise.all([
      import('../download/download-view.tsx'),
      import('../download/download-texts.ts'),
    ]);
    this.formats.registerFormatProvider(downloadFormats);
    return DownloadView;
  });

  constructor(private readonly formats: MessageFormatProvider) {
    formats.registerFormatProvider(navigationFormats);
  }
}
