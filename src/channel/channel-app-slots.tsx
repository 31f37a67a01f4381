import { $AppService } from '#apps/service-ids.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';

const lent = { service: $AppService, loading: LoadingScreen };

/** What the chat shows of the channel's own apps. */
export const ChannelAppViewer = createLazyServiceComponent({ ...lent, selector: apps => apps.ChannelAppViewer });
export const ChannelAppViewerBackgroundSpacer = createLazyServiceComponent({
  ...lent,
  selector: apps => apps.ChannelAppViewerBackgroundSpacer,
});
export const ChannelBackgroundAppComponent = createLazyServiceComponent({
  ...lent,
  selector: apps => apps.ChannelBackgroundAppComponent,
});
