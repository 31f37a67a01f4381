import { useEffect, useMemo, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { VirtualList } from '#ui/lists/virtual-list.tsx';
import type { PicoraMatch } from '../matches-service.ts';
import { $MatchesService } from '../service-ids.ts';
import { MatchEntry } from './match-entry.tsx';

interface MatchRow {
  readonly key: string;
  readonly height: number;
  readonly match: PicoraMatch;
  readonly isNew: boolean;
}

const drawMatch = ({ item: { match, isNew }, index }: { item: MatchRow; index: number }) => (
  <MatchEntry user={match.user} isNew={isNew} position={index} />
);

/** Marks all matches as seen when it opens. New ones keep their mark until it is closed. */
export function MatchesList({ matches }: { matches: readonly PicoraMatch[] }) {
  const service = useService($MatchesService);
  const [newIds] = useState(() => new Set(service.newMatches.map(({ user }) => user.id)));
  useEffect(() => void service.markAllAsSeen(), [service]);

  const rows = useMemo(
    () => matches.map(match => ({ key: match.user.id, height: 88, match, isNew: newIds.has(match.user.id) })),
    [matches, newIds],
  );
  return <VirtualList name="MatchesList" data={rows} renderItem={drawMatch} />;
}
