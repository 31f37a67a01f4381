import type { LocaleId } from './locale-id.ts';
import type { LocalePreference } from './locale-preference.ts';
import { LocalizedFormatterProvider } from './localized-formatter-provider.ts';

/** The texts of one feature in one language, by message id. */
interface MessageCatalog {
  readonly lang: 'de' | 'en';
  readonly formats: Readonly<Record<string, string>>;
}

export type FormatProvider = (locale: LocaleId) => MessageCatalog | undefined;

/** Collects the text catalogs of all features. */
export class MessageFormatProvider {
  readonly providers: Set<FormatProvider>;

  constructor(...providers: FormatProvider[]) {
    this.providers = new Set(providers);
  }

  /**
   * Adds a catalog. Pass a constant, because services register again after every login and the same catalog is only
   * kept once.
   */
  registerFormatProvider(provider: FormatProvider): void {
    this.providers.add(provider);
  }

  getLocalizedFormatterProvider(preference: LocalePreference): LocalizedFormatterProvider {
    return new LocalizedFormatterProvider(preference, this.providers);
  }
}

/** Returns a catalog with German and English texts. The compiler reports missing translations. */
export function createFormatProvider<TId extends string>(texts: {
  readonly de: Readonly<Record<TId, string>>;
  readonly en: Readonly<Record<NoInfer<TId>, string>>;
}): FormatProvider {
  return ({ language }) =>
    language === 'de' || language === 'en' ? { lang: language, formats: texts[language] } : undefined;
}
