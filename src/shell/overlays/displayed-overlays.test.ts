/*
 * Feeds a series of open views through mergeDisplayedOverlays, each step starting from the result
 * of the one before. New overlays are numbered, so an unchanged number shows that an overlay was
 * reused and not mounted again.
 */
import { expect, test } from 'vitest';
import type { VisibleView } from '../views/visible-view.ts';
import { type DisplayedOverlay, mergeDisplayedOverlays } from './displayed-overlays.ts';

/** "app:a" and "app:b" are two windows of the same view. There can only be one "profile", whichever member it shows. */
const view = (name: string): VisibleView => {
  // A name without a colon has no state, hence "settings:undefined" below.
  const [id, state] = name.split(':');
  const allowMultipleOverlays = id === 'app';
  const self = { id, state, viewConfig: { allowMultipleOverlays } } as unknown as VisibleView & { state: unknown };
  return Object.assign(self, { equals: (other: VisibleView) => other.id === id && other.state === self.state });
};

let count = 0;
const show = (visibleView: VisibleView): DisplayedOverlay => ({
  id: `#${++count}`,
  visibleView,
  hide: false,
  addedAt: count,
});

const describeOverlay = ({ id, visibleView, hide }: DisplayedOverlay) =>
  `${id} ${visibleView.id}:${visibleView.state}${hide ? ' leaves' : ''}`;

test('overlays keep their ids and their order while others open, close and reopen', () => {
  count = 0;
  let displayed: readonly DisplayedOverlay[] = [];
  const steps = [
    ['profile:7', 'app:a'],
    ['app:a', 'app:b'],
    ['profile:8', 'app:b'],
    ['profile:8', 'app:a', 'app:b'],
    ['settings', 'profile:8'],
  ].map(current => {
    displayed = mergeDisplayedOverlays(displayed, current.map(view), show);
    return displayed.map(describeOverlay);
  });
  // In the second step #1 is closing but keeps its place at the bottom. In the third, "profile:8"
  // takes over #1, because only one profile can exist, while "app:a" and "app:b" stay separate. In
  // the last, "settings" is new and gets #4, and the closing #2 and #3 stay above #1.
  expect(steps).toEqual([
    ['#1 profile:7', '#2 app:a'],
    ['#1 profile:7 leaves', '#2 app:a', '#3 app:b'],
    ['#1 profile:8', '#2 app:a leaves', '#3 app:b'],
    ['#1 profile:8', '#2 app:a', '#3 app:b'],
    ['#4 settings:undefined', '#1 profile:8', '#2 app:a leaves', '#3 app:b leaves'],
  ]);
});
