import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { $EngagementAppView, engagementViewId } from '../service-ids.ts';
import { GenericSystemApp } from './generic-system-app.tsx';

/** The quests: small tasks for every day, and their rewards. */
export const EngagementSystemView = createInjectedComponent(
  { name: 'EngagementSystemView', inject: { views: $ViewService, engagement: $EngagementAppView } },
  function EngagementSystemView({ views, engagement }) {
    return (
      <GenericSystemApp
        appId="EngagementSystemApp"
        viewId={engagementViewId}
        onAppClose={() => views.closeViewAndTryOpenParent(engagementViewId)}
        onAppEvent={event => engagement.handleAppEvent(event)}
      />
    );
  },
);
