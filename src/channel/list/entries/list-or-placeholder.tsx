import type { ReactNode } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ListLoadingIndicator } from './list-loading-indicator.tsx';

interface ListOrPlaceholderProps<TData> {
  list: { readonly data: TData | undefined; readonly hasFailed: boolean; refetch(): void };
  children: (data: NonNullable<TData>) => ReactNode;
}

/**
 * Renders the list once it is loaded. If loading fails, it shows a retry button. The list also tries again by itself.
 */
export const ListOrPlaceholder = namedObserver('ListOrPlaceholder', function ListOrPlaceholder<
  TData,
>({ list, children }: ListOrPlaceholderProps<TData>) {
  const answer = list.data ? 'known' : list.hasFailed ? 'failed' : 'loading';
  return (
    <AwaitAnswer answer={answer} onRetry={() => list.refetch()} loading={<ListLoadingIndicator />}>
      {list.data && children(list.data)}
    </AwaitAnswer>
  );
}) as <TData>(props: ListOrPlaceholderProps<TData>) => ReactNode;
