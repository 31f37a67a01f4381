import type { WatchQueryFetchPolicy } from '@apollo/client';
import { memo } from 'react';
import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { smileyDetails } from '#connection/operations/smileybox.ts';
import { SmileyCellContent, type SmileyHandler } from './smiley-cell-content.tsx';

interface SmileyCellProps {
  id: string;
  onClick: SmileyHandler;
  fetchPolicy?: WatchQueryFetchPolicy;
}

/** Reads its smiley from the cache, and asks the service only for one that isn't there. */
export const SmileyCell = memo(function SmileyCell({ id, onClick, fetchPolicy = 'cache-first' }: SmileyCellProps) {
  const { data, error } = useGraphQlQuery(smileyDetails, { id }, fetchPolicy);
  return <SmileyCellContent smiley={data ?? undefined} hasFailed={error !== undefined} onClick={onClick} />;
});
