import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import type { AppHistory } from '#core/environment/app-history.ts';
import type { Environment } from '#core/environment/environment.ts';
import { noteStep } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $Environment } from '#core/service-ids.ts';
import { closeNewestLayer, layersWithoutAddress } from '#ui/overlays/escape-key.ts';
import { Location } from './location.ts';

/** Owns the client's address. Every change passes here, whoever made it. */
export class LocationService {
  static readonly inject = [$Environment] as const;

  readonly dispose = Disposable.fn();

  @observableRef accessor currentLocation: Location;

  private readonly history: AppHistory;

  constructor(environment: Environment) {
    this.history = environment.history;
    this.currentLocation = Location.fromHistoryLocation(this.history.location);
    this.dispose.track([
      environment.nativeInterface.addBackHandler(() => {
        noteStep();
        return closeNewestLayer() || this.pop();
      }),
      this.history.followLayers(layersWithoutAddress),
      this.history.listen(location =>
        runNamedAction('Update current location', () => {
          this.currentLocation = Location.fromHistoryLocation(location);
        }),
      ),
    ]);
  }

  push(location: Location): void {
    this.history.push(location.toHistoryLocation());
  }

  replace(location: Location): void {
    this.history.replace(location.toHistoryLocation());
  }

  /** Goes on from a location that has ended for good, such as a closed game: no way leads back to it. */
  leave(location: Location): void {
    this.history.leave(location.toHistoryLocation());
  }

  pushPath(pathname: string): void {
    this.push(this.currentLocation.withPath(pathname));
  }

  replacePath(pathname: string): void {
    this.replace(this.currentLocation.withPath(pathname));
  }

  /** Nothing of what one member had open comes back for the next, by no button. */
  forget(): void {
    const { search } = this.currentLocation;
    this.history.forget();
    this.history.replace({ search });
  }

  /** Tells whether there was something to go back to; on a phone the back button leaves the client otherwise. */
  pop(): boolean {
    if (this.history.index === 0) return false;
    this.history.goBack();
    return true;
  }
}
