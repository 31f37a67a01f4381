import { type Formatters, IntlMessageFormat, PART_TYPE } from 'intl-messageformat';
import { limitMarks } from '../formatted-text/limit-marks.ts';
import { memoizeConstructor } from './memoize-constructor.ts';

/** Values for the placeholders of a message: strings, numbers, dates, elements, or functions for its tags. */
export type MessageValues = Readonly<Record<string, unknown>>;

export type StructuredMessage =
  | { readonly kind: 'text'; readonly value: string }
  | { readonly kind: 'object'; readonly data: unknown }
  | { readonly kind: 'sequence'; readonly items: readonly StructuredMessage[] };

/** Shared by all messages, because creating the browser's formatters is slow. */
const formatters = {
  getNumberFormat: memoizeConstructor(Intl.NumberFormat),
  getDateTimeFormat: memoizeConstructor(Intl.DateTimeFormat),
  getPluralRules: memoizeConstructor(Intl.PluralRules),
} as Formatters;

const ICU_SYNTAX = /[{<']/;

/** A text in ICU message syntax that can be formatted with different values. */
export class MessageFormatter {
  private readonly pattern: IntlMessageFormat | undefined;

  constructor(
    private readonly text: string,
    localeCodes: string[],
  ) {
    // Most texts have no placeholders and needn't be parsed.
    if (ICU_SYNTAX.test(text)) this.pattern = new IntlMessageFormat(text, localeCodes, undefined, { formatters });
  }

  format(values?: MessageValues): string {
    return this.pattern ? limitMarks(String(this.pattern.format(values as Record<string, string>))) : this.text;
  }

  formatStructured(values?: MessageValues): StructuredMessage {
    const parts = this.pattern?.formatToParts<unknown>(values) ?? [{ type: PART_TYPE.literal, value: this.text }];
    return {
      kind: 'sequence',
      items: parts.map(({ type, value }) =>
        type === PART_TYPE.literal
          ? { kind: 'text', value: limitMarks(value as string) }
          : { kind: 'object', data: value },
      ),
    };
  }
}
