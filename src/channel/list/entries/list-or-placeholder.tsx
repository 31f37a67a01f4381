import type { ReactNode } from 'react';
import { namedObserver } from '#core/container/named-observer.ts';
import { ListLoadingIndicator } from './list-loading-indicator.tsx';

interface ListOrPlaceholderProps<TData> {
  list: { readonly data: TData | undefined; readonly hasFailed: boolean };
  children: (data: NonNullable<TData>) => ReactNode;
}

/** Draws what is known. The list asks again by itself when the service couldn't answer. */
export const ListOrPlaceholder = namedObserver('ListOrPlaceholder', function ListOrPlaceholder<
  TData,
>({ list: { data, hasFailed }, children }: ListOrPlaceholderProps<TData>) {
  if (data) return children(data);
  return hasFailed ? null : <ListLoadingIndicator />;
}) as <TData>(props: ListOrPlaceholderProps<TData>) => ReactNode;
