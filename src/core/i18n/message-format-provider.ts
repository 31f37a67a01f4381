import type { LocaleId } from './locale-id.ts';
import type { LocalePreference } from './locale-preference.ts';
import { LocalizedFormatterProvider } from './localized-formatter-provider.ts';

/** The texts of one feature in one language, by message id. */
interface MessageCatalog {
  readonly lang: 'de' | 'en';
  readonly formats: Readonly<Record<string, string>>;
}

export type FormatProvider = (locale: LocaleId) => MessageCatalog | undefined;

/** Collects the texts of all features. */
export class MessageFormatProvider {
  readonly providers: Set<FormatProvider>;

  constructor(...providers: FormatProvider[]) {
    this.providers = new Set(providers);
  }

  /** Give a module constant: services register again at every login, and the set keeps it once. */
  registerFormatProvider(provider: FormatProvider): void {
    this.providers.add(provider);
  }

  getLocalizedFormatterProvider(preference: LocalePreference): LocalizedFormatterProvider {
    return new LocalizedFormatterProvider(preference, this.providers);
  }
}

/** Answers by language alone. The compiler asks for every text in both. */
export function createFormatProvider<TId extends string>(texts: {
  readonly de: Readonly<Record<TId, string>>;
  readonly en: Readonly<Record<NoInfer<TId>, string>>;
}): FormatProvider {
  return ({ language }) =>
    language === 'de' || language === 'en' ? { lang: language, formats: texts[language] } : undefined;
}
