import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { $MatchesService } from '../service-ids.ts';
import { matchesViewOpenedEvent } from '../trackers.ts';
import { MatchesList } from './matches-list.tsx';
import { matchesTexts } from './matches-texts.ts';

export const MatchesOverview = createInjectedComponent(
  { name: 'MatchesOverview', inject: { i18n: $I18n, service: $MatchesService } },
  function MatchesOverview({ i18n, service }) {
    const { matches, newMatches } = service;
    useOnceShown(() => {
      if (matches.length === 0) matchesViewOpenedEvent.track('Opened_NoMatches');
      else if (newMatches.length > 0) matchesViewOpenedEvent.track('Opened_NewMatchesAvailable');
    });

    if (matches.length > 0) return <MatchesList matches={matches} />;
    return (
      <AwaitAnswer answer={service.current.state} onRetry={service.current.refetch}>
        <EmptyState
          title={i18n.format(matchesTexts.noMatches)}
          description={i18n.format(matchesTexts.play)}
          image={emptyPicture}
          imageWidth={69}
          imageHeight={63}
          imageSpacing="tiny"
        />
      </AwaitAnswer>
    );
  },
);
