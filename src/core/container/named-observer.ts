import { observer } from 'mobx-react-lite';
import type { FunctionComponent } from 'react';

/** A view that renders again when observable state it has read changes. */
export function namedObserver<TProps extends object>(name: string, view: FunctionComponent<TProps>) {
  view.displayName = name;
  return observer(view);
}
