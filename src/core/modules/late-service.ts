import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';

/** An observable reference to a service of another feature. Undefined until that service has loaded. */
export class LateService<TService> {
  @observableRef accessor service: TService | undefined;

  constructor(load: () => Promise<TService>) {
    load().then(
      service =>
        runNamedAction('Set late service', () => {
          this.service = service;
        }),
      () => {}, // it has been reported, and its readers do without
    );
  }
}
