/*
 * Holds the current locale and formats everything for it. A text goes through the formatter
 * provider derived from the locale and its fallback, while numbers and times go to cached `Intl`
 * formatters. The locale is read at each call, so callers that MobX tracks run again after
 * `setLocale`, and no formatter has to be thrown away.
 */
import { action, computed, observable } from 'mobx';
import type { LocaleId } from './locale-id.ts';
import { LocalePreference } from './locale-preference.ts';
import type { LocalizedFormatterProvider } from './localized-formatter-provider.ts';
import { memoizeConstructor } from './memoize-constructor.ts';
import type { MessageDescriptor } from './message-descriptor.ts';
import type { MessageFormatProvider } from './message-format-provider.ts';
import type { MessageValues, StructuredMessage } from './message-formatter.ts';
import { relativeAmount } from './relative-time.ts';

/** Formats texts, numbers and times for the member's language. */
export class I18n {
  @observable accessor currentLocale: LocaleId;

  /**
   * The caches are keyed by locale code and options, so formatters of several locales exist side
   * by side. Options kept in a constant are found by identity, without building a key.
   */
  private readonly numberFormat = memoizeConstructor(Intl.NumberFormat);
  private readonly dateTimeFormat = memoizeConstructor(Intl.DateTimeFormat);
  private readonly relativeTimeFormat = memoizeConstructor(Intl.RelativeTimeFormat);

  constructor(
    defaultLocale: LocaleId,
    private readonly fallbackLocale: LocaleId,
    private readonly formatProvider: MessageFormatProvider,
  ) {
    this.currentLocale = defaultLocale;
  }

  @computed get currentLocalePreference(): LocalePreference {
    return new LocalePreference(this.currentLocale, this.fallbackLocale);
  }

  /** Kept alive without observers, because it caches all formatted texts. */
  @computed({ keepAlive: true }) get localizedFormatProvider(): LocalizedFormatterProvider {
    // Reads the preference through MobX, so after a locale change the next text uses the provider
    // for the new locale.
    return this.formatProvider.getLocalizedFormatterProvider(this.currentLocalePreference);
  }

  @action('Change locale') setLocale(locale: LocaleId): void {
    this.currentLocale = locale;
  }

  format(descriptor: MessageDescriptor, values?: MessageValues): string {
    return this.localizedFormatProvider.getFormatter(descriptor).format(values);
  }

  /** Formats a text and keeps values that aren't strings, such as elements, at their positions. */
  formatStructured(descriptor: MessageDescriptor, values?: MessageValues): StructuredMessage {
    return this.localizedFormatProvider.getFormatter(descriptor).formatStructured(values);
  }

  formatNumber(value: number, options?: Intl.NumberFormatOptions): string {
    return this.numberFormat(this.currentLocale.localeCode, options).format(value);
  }

  formatDateTime(date: Date | number, options?: Intl.DateTimeFormatOptions): string {
    return this.dateTimeFormat(this.currentLocale.localeCode, options).format(date);
  }

  /**
   * Negative amounts lie in the past: -1 with the unit `day` and `numeric: 'auto'` gives
   * "yesterday" in English.
   */
  formatDateTimeAmount(
    amount: number,
    unit: Intl.RelativeTimeFormatUnit,
    options?: Intl.RelativeTimeFormatOptions,
  ): string {
    return this.relativeTimeFormat(this.currentLocale.localeCode, options).format(amount, unit);
  }

  formatDateTimeRelative(
    date: Date | number,
    unit: Intl.RelativeTimeFormatUnit,
    options?: Intl.RelativeTimeFormatOptions,
  ): string {
    // The unit may come back smaller than requested: a time 20 seconds ago, asked for in minutes,
    // is formatted as 0 seconds.
    const relative = relativeAmount(date, unit);
    return this.formatDateTimeAmount(relative.amount, relative.unit, options);
  }
}
