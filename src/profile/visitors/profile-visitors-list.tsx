/*
 * Draws the visitors as a virtual list with a thin divider between neighbours. The set of new ids
 * is fixed when the list mounts, and half a second later the service is told that everyone has
 * been seen. Rows take their highlight from that fixed set, so it outlasts the change in the
 * service.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import { MemberDivider } from '../member-divider.tsx';
import { ProfileVisitorsListEntry } from './profile-visitors-list-entry.tsx';
import type { ProfileVisitor } from './profile-visitors-service.ts';
import type { ProfileVisitorsViewModel } from './profile-visitors-view-model.ts';

/** Time after which all visitors in the list count as seen, in ms. */
const glance = 500;

interface VisitorItem {
  readonly key: string;
  readonly height: number;
  /** Undefined for the line between two visitors. */
  readonly visitor?: ProfileVisitor;
}

export const ProfileVisitorsList = namedObserver<{ view: ProfileVisitorsViewModel }>(
  'ProfileVisitorsList',
  ({ view }) => {
    const { service, isBlurred, handleVisitorClick } = view;
    const { visitors } = service;
    // Stored when the list appears, because all visitors count as seen shortly afterwards.
    const [newIds] = useState(() => new Set(visitors.filter(({ isNew }) => isNew).map(({ id }) => id)));
    // Leaving within 500 ms disposes the timer, so the visitors stay new for the next time.
    useEffect(() => disposableTimeout(glance, () => service.markAllAsNotNew()).dispose, [service]);

    const items = useMemo(() => toItems(visitors), [visitors]);
    // Uses newIds instead of visitor.isNew, which turns false while the list is still open.
    const renderItem = useCallback(
      ({ item: { visitor } }: { item: VisitorItem }) =>
        visitor ? (
          <ProfileVisitorsListEntry
            user={visitor}
            isNew={newIds.has(visitor.id)}
            blurred={isBlurred}
            onClick={handleVisitorClick}
          />
        ) : (
          <MemberDivider />
        ),
      [newIds, isBlurred, handleVisitorClick],
    );
    return <PersistedVirtualList id="profileVisitors" data={items} renderItem={renderItem} />;
  },
);

const toItems = (visitors: readonly ProfileVisitor[]): readonly VisitorItem[] =>
  visitors.flatMap((visitor, index) => {
    // Three visitors give five items with heights 96, 1, 96, 1, 96. The "above" prefix keeps a
    // divider's key apart from its visitor's.
    const item = { key: visitor.id, height: 96, visitor };
    return index === 0 ? [item] : [{ key: `above ${visitor.id}`, height: 1 }, item];
  });
