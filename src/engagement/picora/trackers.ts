/*
 * Defines the analytics events and the performance trace that the game's screens share.
 */
import { AnalyticsCategory } from '#core/analytics/analytics-category.ts';
import { createAnalyticsEvent } from '#core/analytics/create-analytics-event.ts';
import { createPerformanceTrace } from '#core/analytics/create-performance-trace.ts';

/**
 * The categories separate voting from matches; each event below is created once with its category
 * and name, and callers add the detail, such as "Titlebar_Close".
 */
const { PicoraMatchesView, PicoraVotingView } = AnalyticsCategory;

export const votingTitlebarEvent = createAnalyticsEvent(PicoraVotingView, 'VotingView_Titlebar');
export const votingCandidatesEvent = createAnalyticsEvent(PicoraVotingView, 'Voting_Candidates');
export const matchesViewOpenedEvent = createAnalyticsEvent(PicoraMatchesView, 'MatchesView_Opened');
export const matchesViewClickedEvent = createAnalyticsEvent(PicoraMatchesView, 'MatchesView_Clicked');

export const nextVoteDisplayedTrace = createPerformanceTrace('Picora', 'NextVoteDisplayed');
