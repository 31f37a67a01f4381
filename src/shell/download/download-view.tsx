import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import { downloadViewId } from '../navigation/service-ids.ts';
import { $ViewService } from '../service-ids.ts';
import { createViewRouter } from '../views/view-router.tsx';
import { AppBenefits } from './app-benefits.tsx';
import { downloadTexts } from './download-texts.ts';

const { Router } = createViewRouter<{ download: undefined }>(downloadViewId);

/** A view with a link to the app for the member's phone or computer. */
export const DownloadView = createInjectedComponent(
  { name: 'DownloadView', inject: { i18n: $I18n, views: $ViewService, analytics: $FirebaseAnalyticsService } },
  function DownloadView({ i18n, views, analytics }) {
    const close = () => {
      analytics.logEvent('InstallApp_AdScreen', 'Titlebar_CloseClicked');
      views.closeViewAndTryOpenParent(downloadViewId);
    };
    return (
      <Router rootPath="download" onClose={close}>
        <Router.Route path="download" title={i18n.format(downloadTexts.title)}>
          <AppBenefits />
        </Router.Route>
      </Router>
    );
  },
);
