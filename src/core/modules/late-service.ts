import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';

/** A service of another feature, which comes when it is loaded, or never. Whoever reads it follows its arrival. */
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
