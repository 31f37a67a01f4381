import { runWhenIdle } from '#core/foundation/timers.ts';
import { createLateComponent, type LateComponent } from '#core/modules/late-component.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import type { settingsPages } from './settings-pages.ts';

type PageName = keyof typeof settingsPages;

const pages = new Map<PageName, LateComponent<object>>();

/** A page that is fetched, with all others, before somebody opens one. */
export function latePage(name: PageName): LateComponent<object> {
  const page =
    pages.get(name) ??
    createLateComponent<object>(
      async () => (await import('./settings-pages.ts')).settingsPages[name],
      ScreenPlaceholder,
    );
  pages.set(name, page);
  return page;
}

/** Long, and seldom read: apart from the others. */
export const LateCredits = createLateComponent<object>(
  async () => (await import('./credits/credits.tsx')).Credits,
  ScreenPlaceholder,
);

/** To be called when the overview is seen: then a page has its content as soon as it slides in. */
export function preloadPages(): void {
  runWhenIdle(() => {
    for (const page of pages.values()) page.preload();
  }, 3000);
}
