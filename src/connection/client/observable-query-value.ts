import type { ObservableQuery } from '@apollo/client';
import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { logCallError } from './call-errors.ts';

/** The answer to a query as an observable value, which changes with the cache. */
export class ObservableQueryValue<TData> {
  readonly dispose = Disposable.fn();
  @observableRef accessor value: TData | 'loading' | 'error' = 'loading';

  constructor(readonly observableQuery: ObservableQuery<TData>) {
    const name = observableQuery.queryName;
    const subscription = observableQuery.subscribe(({ data, error, dataState }) => {
      if (error) {
        logCallError(`No answer to the query "${name}"`, { kind: 'NetworkError', error });
        runNamedAction(`Set value to error for query "${name}".`, () => {
          this.value = 'error';
        });
      } else if (dataState === 'complete') {
        runNamedAction(`Update value because query "${name}" changed.`, () => {
          this.value = data;
        });
      }
    });
    this.dispose.track(() => subscription.unsubscribe());
  }
}
