/*
 * Joins the rewards and the ways to earn points into one screen with two tabs.
 */
import { ScreenTabs } from '../screen-tabs.tsx';
import type { MentorScreenProps } from '../service-ids.ts';
import { MentorSystemPointsInfo } from './mentor-system-points-info.tsx';
import { MentorSystemRewardsInfo } from './mentor-system-rewards-info.tsx';
import { pointsTexts } from './points-texts.ts';
import { rewardsTexts } from './rewards-texts.ts';

/**
 * The order gives `initialTab` its meaning: 0 opens the rewards, 1 the points. Swapping the
 * entries changes what callers open.
 */
const tabs = [
  { title: rewardsTexts.tab, content: <MentorSystemRewardsInfo /> },
  { title: pointsTexts.tab, content: <MentorSystemPointsInfo /> },
];

/** Explains the rewards for mentors, and how to earn points. */
export function MentorSystemRewards({ initialTab }: MentorScreenProps) {
  return <ScreenTabs initialTab={initialTab} tabs={tabs} />;
}
