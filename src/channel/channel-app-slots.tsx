import { $AppService } from '#apps/service-ids.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { LoadingScreen } from '#shell/app-loading/loading-screen.tsx';

const options = { service: $AppService, loading: LoadingScreen };

/** Components for the channel's apps. They belong to another feature and are empty until its code is loaded. */
export const ChannelAppViewer = createLazyServiceComponent({ ...options, selector: apps => apps.ChannelAppViewer });
export const ChannelAppViewerBackgroundSpacer = createLazyServiceComponent({
  ...options,
  selector: apps => apps.ChannelAppViewerBackgroundSpacer,
});
export const ChannelBackgroundAppComponent = createLazyServiceComponent({
  ...options,
  selector: apps => apps.ChannelBackgroundAppComponent,
});
