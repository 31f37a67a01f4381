import { observableRef } from 'mobx';
import { runNamedAction } from '#core/container/reactions.ts';
import type { AppHistory } from '#core/environment/app-history.ts';
import type { Environment } from '#core/environment/environment.ts';
import { noteMemberAction } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $Environment } from '#core/service-ids.ts';
import { closeNewestLayer, layersWithoutAddress } from '#ui/overlays/escape-key.ts';
import { Location } from './location.ts';

/** Owns the client's URL. All changes are made here, no matter who causes them. */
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
        noteMemberAction();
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

  /** Replaces a location that no longer exists, such as a closed game, so that "back" doesn't lead there. */
  leave(location: Location): void {
    this.history.leave(location.toHistoryLocation());
  }

  pushPath(pathname: string): void {
    this.push(this.currentLocation.withPath(pathname));
  }

  replacePath(pathname: string): void {
    this.replace(this.currentLocation.withPath(pathname));
  }

  /** Clears the history, so that the next member can't return to anything that this one had open. */
  forget(): void {
    const { search } = this.currentLocation;
    this.history.forget();
    this.history.replace({ search });
  }

  /**
   * Goes back. Returns false if there is nothing to go back to, in which case the back button of a phone leaves the
   * client.
   */
  pop(): boolean {
    if (this.history.index === 0) return false;
    this.history.goBack();
    return true;
  }
}
