import { AssertionError } from '../foundation/assertion-error.ts';

/** A language and optionally a country, which determines the formats of numbers and dates. */
export class LocaleId {
  constructor(
    readonly language: string,
    readonly country?: string,
  ) {
    assertLowercase('language', language);
    if (country !== undefined) assertLowercase('country', country);
  }

  /** Parses codes such as "de", "de-AT" and "de_at". Returns undefined for invalid ones. */
  static fromLocaleCode(code: string): LocaleId | undefined {
    const [, language, country] = /^([a-z]+)(?:[-_]([a-z]+))?$/i.exec(code) ?? [];
    return language === undefined ? undefined : new LocaleId(language.toLowerCase(), country?.toLowerCase());
  }

  get localeCode(): string {
    return this.country === undefined ? this.language : `${this.language}-${this.country.toUpperCase()}`;
  }

  get isCountryInvariant(): boolean {
    return this.country === undefined;
  }

  getCountryInvariantLocale(): LocaleId {
    return new LocaleId(this.language);
  }
}

function assertLowercase(field: string, value: string): void {
  if (value !== value.toLowerCase()) throw new AssertionError(`${field} must be lowercase, but was "${value}".`);
}

export const enUS = new LocaleId('en', 'us');
export const deDE = new LocaleId('de', 'de');
