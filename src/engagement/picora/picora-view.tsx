/*
 * Shows the game with voting as the root route and the matches as the second one. Mounting the
 * view announces that the game was opened, which lets the voting service refresh an outdated
 * status. The title bar's close and back actions are tracked here.
 */
import { useEffect } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { $ViewService } from '#shell/service-ids.ts';
import { MatchesOverview } from './matches/matches-overview.tsx';
import { matchesTexts } from './matches/matches-texts.ts';
import { picoraNavigation } from './picora-router.ts';
import { $PicoraRoutingService, picoraViewId } from './service-ids.ts';
import { votingTitlebarEvent } from './trackers.ts';
import { VotingView } from './voting/voting-view.tsx';

const { Router } = picoraNavigation;

export const PicoraView = createInjectedComponent(
  { name: 'PicoraView', inject: { i18n: $I18n, routing: $PicoraRoutingService, views: $ViewService } },
  function PicoraView({ i18n, routing, views }) {
    // Runs after mounting, and again only if the routing service changes. The call returns
    // nothing, so the effect has no cleanup.
    useEffect(() => routing.firePicoraOpened(), [routing]);
    const close = () => {
      votingTitlebarEvent.track('Titlebar_Close');
      views.closeViewAndTryOpenParent(picoraViewId);
    };
    // Besides the root there is just the matches route, so arriving at "voting" is reported as
    // going back.
    const reportReturn = ({ newPath }: { newPath: string }) => {
      if (newPath === 'voting') votingTitlebarEvent.track('Titlebar_BackButton');
    };
    return (
      <Router rootPath="voting" onClose={close} onNavigate={reportReturn}>
        <Router.Route path="voting">
          <VotingView />
        </Router.Route>
        <Router.Route path="matches" title={i18n.format(matchesTexts.title)}>
          <MatchesOverview />
        </Router.Route>
      </Router>
    );
  },
);
