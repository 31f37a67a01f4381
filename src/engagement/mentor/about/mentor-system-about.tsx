/*
 * Puts the info and tips pages side by side as two tabs, and leaves the choice of the first one to
 * the caller's initialTab.
 */
import { ScreenTabs } from '../screen-tabs.tsx';
import type { MentorScreenProps } from '../service-ids.ts';
import { aboutTexts } from './about-texts.ts';
import { MentorSystemInfo } from './mentor-system-info.tsx';
import { MentorSystemTips } from './mentor-system-tips.tsx';

/**
 * Built once, outside the component, because neither page takes props.
 */
const tabs = [
  { title: aboutTexts.infoTab, content: <MentorSystemInfo /> },
  { title: aboutTexts.tipsTab, content: <MentorSystemTips /> },
];

/** Explains the mentor system, and how to be a good mentor. */
export function MentorSystemAbout({ initialTab }: MentorScreenProps) {
  return <ScreenTabs initialTab={initialTab} tabs={tabs} />;
}
