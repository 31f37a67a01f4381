import type { ReactNode } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { FailureNotice } from '#ui/feedback/failure-notice.tsx';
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
  if (list.data) return children(list.data);
  return list.hasFailed ? <FailureNotice onRetry={() => list.refetch()} /> : <ListLoadingIndicator />;
}) as <TData>(props: ListOrPlaceholderProps<TData>) => ReactNode;
