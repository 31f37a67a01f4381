import { action, observable } from 'mobx';
import { nextStep } from '#core/environment/press.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';

const LONGEST_WAIT_MS = 3000;

/** Questions whose answers the first screen doesn't show. */
export const laterQuestions: ReadonlySet<string> = new Set([
  'MessengerOverview',
  'GetContacts',
  'FriendRequests',
  'picoraStatus',
  'matches',
  'profileVisitors',
  'AllSmileyIds',
  'RecentSmileys',
  'ReactionSmileys',
  'GetMentorStatus',
  'ActivePromotions',
  'GetTanSystemStatus',
  'InitialChannelAutocomplete',
  'IpDetectionUrl',
]);

/**
 * Keeps the line free until the first screen after a login stands. Whatever can wait for it leaves then, in the order in
 * which it was asked for; at once when the member presses something, and after 3 s in any case.
 */
export class FirstScreen {
  readonly dispose = Disposable.fn();

  /** Whether the first screen stands, or isn't waited for any longer. */
  @observable accessor isShown = false;
  private readonly showing = new Deferred();
  readonly shown = this.showing.promise;

  constructor() {
    this.dispose.track(disposableTimeout(LONGEST_WAIT_MS, () => this.show()));
    nextStep().then(() => this.show());
  }

  /** Called by the view that the member begins in, once it shows what they came for. */
  @action('Show the first screen') show(): void {
    this.isShown = true;
    this.showing.resolve();
  }
}
