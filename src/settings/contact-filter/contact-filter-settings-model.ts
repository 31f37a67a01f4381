/*
 * Connects the contact filter page to ContactFilterSettingsService and reports the member's
 * choices to analytics. Gender and switches go to the service at once, whereas an age range waits
 * in chosenAge until the slider has rested for two seconds. A waiting range is handed over early
 * when the model is disposed, the member logs out or the client goes into the background. The
 * model also subscribes to the service, so the filter stays current while it is edited.
 */
import { action, observable } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $FirebaseAnalyticsService, $NativeShell } from '#core/service-ids.ts';
import type { ValueRange } from '#ui/controls/slider/slider-value.ts';
import { sendBeforeLeaving } from '../client-settings/send-before-leaving.ts';
import { $ContactFilterSettingsService } from '../service-ids.ts';
import { findAgeHint } from './age-hint.ts';
import type { ContactFilterSettings, ContactFilterSettingsService } from './contact-filter-settings-service.ts';

/** The analytics name of each switch. */
const switchEvents = {
  profilePhotoRequired: 'OnlyWithImage',
  onlyVerifiedMembers: 'OnlyVerifiedMembers',
  alwaysAllowRarizad: 'DontFilterVivoza',
  enableMessageSmoothing: 'MessageSmoothing',
};
export type FilterSwitch = keyof typeof switchEvents;

/** Delay before a new age range is saved, because sliders are often moved several times. */
const AGE_WAIT_MS = 2000;

export class ContactFilterSettingsModel {
  static readonly inject = [
    $ContactFilterSettingsService,
    $UserService,
    $FirebaseAnalyticsService,
    $AuthService,
    $NativeShell,
  ] as const;

  readonly dispose = Disposable.fn();

  /** Used as the key of the age row. Increasing it resets the row after the service has refused a change. */
  @observable accessor ageRowNumber = 0;
  /**
   * The range that still has to be handed to the service, or undefined if none is waiting.
   */
  private chosenAge: ValueRange | undefined;
  private ageWait = Disposable.empty;

  /** The state of the query for the filter. */
  readonly record;

  constructor(
    readonly service: ContactFilterSettingsService,
    private readonly users: UserService,
    private readonly reports: FirebaseAnalyticsService,
    auth: AuthService,
    shell: NativeShell,
  ) {
    this.record = this.dispose.track(service.subscribeToChanges());
    this.dispose.track(() => this.saveAge());
    this.dispose.track(
      sendBeforeLeaving(auth, shell, context => {
        // saveAge runs synchronously up to its await, so the range is already among the service's
        // unsent changes when saveNow is called. In the reverse order, a keepalive request would
        // leave without it.
        this.saveAge();
        return service.saveNow(context);
      }),
    );
  }

  get ageHint() {
    // Until the constraints have been loaded, the range counts as not blocked.
    const isBlocked = this.service.constraints?.contactFilterAgeRangeBlock ?? false;
    return findAgeHint(isBlocked, this.users.currentUser ?? {});
  }

  readonly updateAllowedGender = (allowedGender: ContactFilterSettings['allowedGender']): void => {
    this.track(`GenderChangedTo${allowedGender}`);
    this.service.update({ allowedGender });
  };

  updateSwitch(name: FilterSwitch, isOn: boolean): void {
    // Switching off onlyVerifiedMembers, for example, logs
    // ContactFilter_OnlyVerifiedMembersDeactivated.
    this.track(`${switchEvents[name]}${isOn ? 'Activated' : 'Deactivated'}`);
    this.service.update({ [name]: isOn });
  }

  updateAge(range: ValueRange): void {
    this.chosenAge = range;
    this.ageWait.dispose();
    this.ageWait = disposableTimeout(AGE_WAIT_MS, () => this.saveAge());
  }

  private async saveAge(): Promise<void> {
    this.ageWait.dispose();
    const { chosenAge: age } = this;
    // Cleared before the await, so that a second call doesn't save the range again and a range
    // chosen during the request can be told apart below.
    this.chosenAge = undefined;
    if (!age) return;
    const { minAge, maxAge } = this.service.settings ?? {};
    // Has to come before the update, which changes the shown settings immediately. Going from
    // 18–40 to 18–45 reports only the maximum.
    if (age.min !== minAge) this.track(`MinAgeChangedTo${age.min}`);
    if (age.max !== maxAge) this.track(`MaxAgeChangeTo${age.max}`);
    const isAccepted = await this.service.update({ minAge: age.min, maxAge: age.max });
    // If the member has already chosen another range, the row is left alone, because a reset would
    // disturb that choice.
    if (!isAccepted && !this.chosenAge) this.resetAge();
  }

  @action('Reset the row of ages') private resetAge(): void {
    this.ageRowNumber++;
  }

  private track(label: string): void {
    this.reports.logEvent('Settings_ContactFilter', `ContactFilter_${label}`);
  }
}
