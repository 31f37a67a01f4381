/*
 * Declares the profile and the large photo as overlay views and registers both when the module's
 * static part loads. The views take their components from $ProfileService through LoadService, so
 * nothing here imports those components directly. The services themselves come from a dynamic
 * import of services.ts.
 */
import { userDataModule } from '#connection/module.tsx';
import { LoadService } from '#core/modules/load-service.tsx';
import { ModuleDefinition } from '#core/modules/module-definition.ts';
import { type ViewConfig, ViewPosition } from '#core/modules/view-config.ts';
import { adsModule } from '#engagement/ads/module.tsx';
import { deepLinkingModule } from '#shell/deep-links/module.tsx';
import { $ViewProvider } from '#shell/service-ids.ts';
import { contactsModule } from './contacts/module.tsx';
import { AlbumDetailsViewState } from './photos/album-details-view-state.ts';
import { ProfileViewParams } from './profile-view-params.ts';
import { $ProfileService, albumDetailsViewId, profileServices, profileViewId } from './service-ids.ts';

const profileView: ViewConfig<ProfileViewParams> = {
  viewId: profileViewId,
  position: ViewPosition.Overlay,
  loadState: ProfileViewParams.fromPersistedViewState,
  // The opening props are spread last, so one named userId or shownSubView would win over the
  // values before it.
  render: ({ userId, shownSubView, opening }) => ({
    mainView: (
      <LoadService service={$ProfileService}>
        {({ MainView }) => <MainView userId={userId} shownSubView={shownSubView} {...opening} />}
      </LoadService>
    ),
  }),
};

const albumDetailsView: ViewConfig<AlbumDetailsViewState> = {
  viewId: albumDetailsViewId,
  position: ViewPosition.Overlay,
  loadState: AlbumDetailsViewState.fromPersistedViewState,
  // Both ids can be undefined, since a persisted state may lack them. AlbumDetails accepts that in
  // its props.
  render: ({ userId, photoId }) => ({
    mainView: (
      <LoadService service={$ProfileService}>
        {({ AlbumDetails }) => <AlbumDetails userId={userId} photoId={photoId} />}
      </LoadService>
    ),
  }),
};

export const profileModule = new ModuleDefinition({
  name: 'ProfileModule',
  dependencies: [userDataModule, contactsModule, deepLinkingModule, adsModule],
  providedServices: profileServices,
  // Binds a plain constant in the global scope, which needs nothing from services.ts to register
  // the views.
  loadStatic: ({ globalScope }) =>
    globalScope.bind($ViewProvider).toConstant({
      registerViews: registry => {
        registry.registerView(profileView);
        registry.registerView(albumDetailsView);
      },
    }),
  load: { from: () => import('./services.ts') },
});
