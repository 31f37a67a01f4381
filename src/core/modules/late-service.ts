import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';

/** An observable reference to a service of another feature. Undefined until the service is loaded. */
export class LateService<TService> {
  @observableRef accessor service: TService | undefined;

  constructor(load: () => Promise<TService>) {
    load().then(
      service =>
        runNamedAction('Set late service', () => {
          this.service = service;
        }),
      () => {}, // the error has already been reported
    );
  }
}
