import { runWhenIdle } from '#core/foundation/timers.ts';
import { createLateComponent, type LateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import type { settingsPages } from './settings-pages.ts';

const pages: LateComponent<object>[] = [];

/** A page that is fetched, with all others, before somebody opens one. */
export function latePage(name: keyof typeof settingsPages): LateComponent<object> {
  const page = createLateComponent<object>(
    async () => (await import('./settings-pages.ts')).settingsPages[name],
    ScreenPlaceholder,
  );
  pages.push(page);
  return page;
}

/** Long, and seldom read: apart from the others. */
export const lateCredits = (): LateComponent<object> =>
  createLateComponent<object>(async () => (await import('./credits/credits.tsx')).Credits, ScreenPlaceholder);

/** To be called when the overview is seen: then a page has its content as soon as it slides in. */
export function preloadPages(): void {
  runWhenIdle(() => {
    for (const page of pages) page.preload();
  }, 3000);
}
