/*
 * Shows the quests in the common frame for system apps and connects its callbacks. A close request
 * goes to the view service, which tries to open the parent view, and events go to
 * EngagementAppView, which turns them into the badge count and reward messages.
 */
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $ViewService } from '#shell/service-ids.ts';
import { $EngagementAppView, engagementViewId } from '../service-ids.ts';
import { GenericSystemApp } from './generic-system-app.tsx';

/** Shows the quests: small daily tasks with rewards. */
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
