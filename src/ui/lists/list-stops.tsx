import type { ReactNode } from 'react';
import './list.css';
import type { ListKeys } from './list-keys.ts';

/** The list between the two stops by which the Tab key enters and leaves it. */
export function ListStops({ keys, children }: { keys: ListKeys; children: ReactNode }) {
  // biome-ignore lint/a11y/noNoninteractiveTabindex: it hands the focus on to a row
  // biome-ignore lint/a11y/noStaticElementInteractions: see above
  const stop = <div tabIndex={0} className="Mur-ListStop" onFocus={keys.enter} />;
  return (
    <>
      {stop}
      {children}
      {stop}
    </>
  );
}
