import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import type { HistoryLocation } from '#core/environment/app-history.ts';
import { $Environment } from '#core/service-ids.ts';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';

interface LeftProfile {
  readonly tabIndex: number;
  /** The scroll position of the tab, in px. */
  readonly scrollTop: number;
}

/** The tabs and scroll positions of profiles that the member has left, by their history entry. */
const leftProfiles = new WeakMap<HistoryLocation, LeftProfile>();

const scrollers = ['.ProfilePage > .scroller', '.ProfileTab.shown .scroller', '.ProfileTab.shown .Mur-ListScroller'];

/** Returns how the profile was left, if the member comes back to it by "back". */
export function useLeftProfile(): LeftProfile | undefined {
  const { history } = useService($Environment);
  return useState(() => leftProfiles.get(history.location))[0];
}

/** Scrolls the profile to where it was left, and remembers where it is left this time. */
export function useScrollRestoration(
  frame: RefObject<HTMLElement | null>,
  left: LeftProfile | undefined,
  tabIndex: number,
): void {
  const { history } = useService($Environment);
  const [ownIndex] = useState(history.index);
  /** The history entries since the profile was opened. "Back" may also lead to a photo that was open above it. */
  const { current: entries } = useRef(new Map([[ownIndex, history.location]]));
  useEffect(() => {
    const subscription = history.listen(location => {
      if (history.index >= ownIndex) entries.set(history.index, location);
    });
    return () => subscription.dispose();
  }, [history, entries, ownIndex]);

  const findScroller = () => frame.current?.querySelector(scrollers.join());
  const remember = useStableCallback(() => {
    const place = { tabIndex, scrollTop: findScroller()?.scrollTop ?? 0 };
    for (const [index, entry] of entries) {
      const isNextView = index !== ownIndex && entry === history.location;
      if (!isNextView) leftProfiles.set(entry, place);
    }
  });
  useLayoutEffect(() => remember, [remember]);

  useOnceShown(() => {
    if (!left?.scrollTop || !frame.current) return;
    // Waits until enough content is loaded, but no longer than until the member scrolls.
    const giveUp = () => observer.disconnect();
    const observer = new MutationObserver(() => {
      const scroller = findScroller();
      if (!scroller || scroller.scrollHeight - scroller.clientHeight < left.scrollTop) return;
      scroller.scrollTop = left.scrollTop;
      giveUp();
    });
    observer.observe(frame.current, { subtree: true, childList: true, attributeFilter: ['style'] });
    const steps = ['pointerdown', 'wheel', 'keydown'] as const;
    for (const step of steps) window.addEventListener(step, giveUp, { once: true, passive: true });
    return () => {
      giveUp();
      for (const step of steps) window.removeEventListener(step, giveUp);
    };
  });
}
