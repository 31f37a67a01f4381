import { definedText } from './define-texts.ts';
import type { LocalePreference } from './locale-preference.ts';
import type { MessageDescriptor } from './message-descriptor.ts';
import type { FormatProvider } from './message-format-provider.ts';
import { MessageFormatter } from './message-formatter.ts';

/** Finds the text of a message for one locale: first in the catalogs, then its English default, then its id. */
export class LocalizedFormatterProvider {
  private readonly texts = new Map<string, string>();
  private readonly formatters = new Map<string, MessageFormatter>();
  private readonly localeCodes: string[];
  private readCount = 0;

  constructor(
    private readonly preference: LocalePreference,
    private readonly providers: ReadonlySet<FormatProvider>,
  ) {
    this.localeCodes = preference.preferredLocales.map(locale => locale.localeCode);
  }

  /** Formatters are cached. A text that is requested before its catalog is loaded keeps its default. */
  getFormatter({ id, defaultFormat }: MessageDescriptor): MessageFormatter {
    let formatter = this.formatters.get(id);
    if (!formatter) {
      this.readNewCatalogs();
      const text = this.texts.get(id) ?? definedText(id, this.preference.localeId.language) ?? (defaultFormat || id);
      formatter = new MessageFormatter(text, this.localeCodes);
      this.formatters.set(id, formatter);
    }
    return formatter;
  }

  private readNewCatalogs(): void {
    if (this.readCount === this.providers.size) return;
    for (const provider of [...this.providers].slice(this.readCount)) this.readCatalog(provider);
    this.readCount = this.providers.size;
  }

  /** Adds the texts of a catalog. Languages without a catalog get the English one. */
  private readCatalog(provider: FormatProvider): void {
    const { localeId, fallback } = this.preference;
    const catalog = provider(localeId);
    if (!catalog) console.error(`Could not load any locale for "${provider}"`);
    for (const [id, text] of Object.entries((catalog ?? provider(fallback))?.formats ?? {})) {
      if (!text) console.warn(`Key '${id}' has no translation!`);
      this.texts.set(id, text || id);
    }
  }
}
