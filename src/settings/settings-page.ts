import type { ComponentType } from 'react';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { createLateComponent } from '#core/modules/late-component.tsx';
import { LoadingScreen } from '#ui/feedback/loading-screen.tsx';
import type { settingsPages } from './settings-pages.ts';

const loadPages = async () => (await import('./settings-pages.ts')).settingsPages;

/** A page that is fetched, with all others, when the first of them is shown. */
export const latePage = (name: keyof typeof settingsPages): ComponentType =>
  createLateComponent(async () => (await loadPages())[name], LoadingScreen);

/** Long, and seldom read: apart from the others. */
export const lateCredits = (): ComponentType =>
  createLateComponent(async () => (await import('./credits/credits.tsx')).Credits, LoadingScreen);

/** Has the pages there before somebody opens one. */
export const fetchPagesAhead = () => runWhenIdle(() => void loadPages().catch(() => {}), 3000);
