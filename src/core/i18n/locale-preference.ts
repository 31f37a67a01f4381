import type { LocaleId } from './locale-id.ts';

/** The member's locale and its fallbacks, best one first. */
export class LocalePreference {
  readonly preferredLocales: readonly LocaleId[];

  constructor(
    readonly localeId: LocaleId,
    readonly fallback: LocaleId,
  ) {
    this.preferredLocales = localeId.isCountryInvariant
      ? [localeId, fallback]
      : [localeId, localeId.getCountryInvariantLocale(), fallback];
  }
}
