/*
 * Connects a cell to the query for its smiley's details. Until there is data, the cell shows its
 * placeholder, which an error turns from dots into an exclamation mark.
 */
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

/** Loads a smiley from the cache, or from the service if it isn't cached. */
export const SmileyCell = memo(function SmileyCell({ id, onClick, fetchPolicy = 'cache-first' }: SmileyCellProps) {
  const { data, error } = useGraphQlQuery(smileyDetails, { id }, fetchPolicy);
  // Data takes precedence: if there is an error as well, the smiley is still drawn.
  return <SmileyCellContent smiley={data ?? undefined} hasFailed={error !== undefined} onClick={onClick} />;
});
