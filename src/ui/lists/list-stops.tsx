import type { ReactNode } from 'react';
import './list.css';
import type { ListKeys } from './list-keys.ts';

/** Puts the invisible focus stops of `ListKeys` before and after the list. */
export function ListStops({ keys, children }: { keys: ListKeys; children: ReactNode }) {
  // biome-ignore lint/a11y/noNoninteractiveTabindex: it passes the focus on to a row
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
