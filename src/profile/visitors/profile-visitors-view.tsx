import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { $NavBarRegistry, $ViewService } from '#shell/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import curiousPicture from '#ui/pictures/mentor/tip-curious.svg';
import { createNavigationKit } from '#ui/router/navigation-kit.tsx';
import { profileVisitorsViewId } from '../service-ids.ts';

const { Router } = createNavigationKit<{ overview: undefined }>();

const visitors = declareMessage({ id: 'profileVisitors.titlebar.title' });
const title = declareMessage({ id: 'profileVisitors.opens-soon.title' });
const description = declareMessage({ id: 'profileVisitors.opens-soon.description' });

export const ProfileVisitorsView = createInjectedComponent(
  { name: 'ProfileVisitorsView', inject: { i18n: $I18n, navigation: $NavBarRegistry, views: $ViewService } },
  function ProfileVisitorsView({ i18n, navigation, views }) {
    const isTab = navigation.viewInsideBottomNav(profileVisitorsViewId);
    return (
      <Router
        rootPath="overview"
        onClose={isTab ? undefined : () => views.closeViewAndTryOpenParent(profileVisitorsViewId)}
      >
        <Router.Route path="overview" title={i18n.format(visitors)}>
          <EmptyState
            title={i18n.format(title)}
            description={i18n.format(description)}
            image={curiousPicture}
            imageWidth={88}
            imageHeight={88}
          />
        </Router.Route>
      </Router>
    );
  },
);
