/*
 * Writes the chosen theme and accent to local storage and keeps the Colorscheme user property in
 * step with the theme choice. Neither method changes the theme on screen; the settings components
 * build and set that themselves.
 */
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { $LocalStorage, $Mv3Firebase } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { accentStorageKey, type ThemeChoice, themeStorageKey } from '#ui/theme/theme-choice.ts';

/**
 * Analytics gets its own names, so 'light' is stored but 'Bright' is reported.
 */
const reportedSchemes = { dark: 'Dark', light: 'Bright', system: 'System' };

/** Stores the theme that the member has chosen for this device. */
export class ThemeSettingsService {
  static readonly inject = [$Mv3Firebase, $LocalStorage] as const;

  readonly dispose = Disposable.fn();

  constructor(
    private readonly firebase: Mv3Firebase,
    private readonly storage: LocalStorage,
  ) {
    // Sets the property to null on disposal, so that it doesn't outlive the service.
    this.dispose.track(() => firebase.analytics.setUserProperties({ Colorscheme: null }));
  }

  setTheme(choice: ThemeChoice): void {
    this.storage.getEntry(themeStorageKey).set(choice);
    this.firebase.analytics.setUserProperties({ Colorscheme: reportedSchemes[choice] });
  }

  setAccent(color: string): void {
    this.storage.getEntry(accentStorageKey).set(color);
  }
}
