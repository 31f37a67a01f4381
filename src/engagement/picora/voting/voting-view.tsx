/*
 * Composes the voting screen from the title bar, the membership banner and one main area. The
 * state of the loop service decides whether that area shows a limit card, the candidate, a failure
 * notice or a loading text. It also supplies the navigation to the matches, which the title bar
 * and the match dialog share.
 */
import { useCallback } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { MurvelsPlusBanner } from '../../premium/murvels-plus-banner.tsx';
import { picoraNavigation } from '../picora-router.ts';
import { $VotingLoopService } from '../service-ids.ts';
import { votingTitlebarEvent } from '../trackers.ts';
import { useVotingTitleBar } from './use-voting-title-bar.tsx';
import { VoteArea } from './vote-area.tsx';
import { VotingLimitCard } from './voting-limit-card.tsx';
import { votingTexts } from './voting-texts.ts';

/** Shows one candidate at a time to vote on. */
export const VotingView = createInjectedComponent(
  { name: 'VotingView', inject: { votes: $VotingLoopService } },
  function VotingView({ votes: { voteUnavailableReason, currentCandidate, current } }) {
    const navigate = picoraNavigation.useNavigate();
    // Kept stable because the callback for the title bar depends on it.
    const openMatches = useCallback(() => navigate('matches'), [navigate]);
    // The wrapper tracks the press in the title bar. VoteArea gets the plain openMatches, so
    // opening the list from the match dialog isn't counted as such a press. Both callbacks are
    // memoized, since the navigation bar is configured anew whenever this function changes.
    useVotingTitleBar(
      useCallback(() => {
        votingTitlebarEvent.track('Titlebar_Matches');
        openMatches();
      }, [openMatches]),
    );
    // The order of the checks matters. A reason against voting wins even if there is a candidate,
    // and a candidate wins over a failed state, so the failure notice appears only when there is
    // nobody to show. The loading text is what remains.
    return (
      <FlexCol flex={1} minSize={0} bg="contentBg">
        <MurvelsPlusBanner alwaysVisibleWithoutMurvelsPlus />
        <FlexCol flex={1} minSize={0} position="relative" px="minor" pt="minor">
          {voteUnavailableReason ? (
            <VotingLimitCard />
          ) : currentCandidate ? (
            <VoteArea candidate={currentCandidate} openMatches={openMatches} />
          ) : current.state === 'failed' ? (
            <FailureNotice onRetry={current.refetch} />
          ) : (
            <Text textAlign="center">
              <FormattedMessage id={votingTexts.loading} />
            </Text>
          )}
        </FlexCol>
      </FlexCol>
    );
  },
);
