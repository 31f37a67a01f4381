import { observer } from 'mobx-react-lite';
import type { FunctionComponent } from 'react';

/** Returns a component that renders again when an observable value that it has read changes. */
export function namedObserver<TProps extends object>(name: string, view: FunctionComponent<TProps>) {
  view.displayName = name;
  return observer(view);
}
