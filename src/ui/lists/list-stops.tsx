import type { ReactNode } from 'react';
import './list.css';
import type { ListKeys } from './list-keys.ts';

/** Puts the invisible focus stops of `ListKeys` before and after the list. Without `keys`, they take no focus. */
export function ListStops({ keys, children }: { keys: ListKeys | undefined; children: ReactNode }) {
  // biome-ignore lint/a11y/noStaticElementInteractions: it passes the focus on to a row
  const stop = <div tabIndex={keys && 0} className="Mur-ListStop" onFocus={keys?.enter} />;
  return (
    <>
      {stop}
      {children}
      {stop}
    </>
  );
}
