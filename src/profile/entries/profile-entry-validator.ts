/*
 * Decides whether a typed value is valid, empty or invalid, with an error text in the member's
 * language for the last. The validator picks a check by the variant of the entry. The entry
 * supplies the limits, and the value is judged as typed, not as stored in the entry. It keeps no
 * state between calls.
 */
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { parseProfileDate } from './profile-date.ts';
import type { EntryValue, ProfileEditEntry } from './profile-edit-entry.ts';

/**
 * Empty is a verdict of its own and not an error, so the caller decides whether a field may be
 * left blank.
 */
export type EntryValidity =
  { readonly type: 'valid' | 'empty' } | { readonly type: 'invalid'; readonly errorText: string };

const texts = defineTexts({
  dateInvalid: {
    id: 'PROFILE_ENTRY_DATE_INVALID',
    de: 'Bitte im Format TT.MM.JJJJ eingeben',
    en: 'Please enter in the format DD.MM.YYYY',
  },
  dateOutOfRange: {
    id: 'PROFILE_ENTRY_DATE_INCORRECT_RANGE',
    de: 'Dieses Datum kann nicht mit deinem angegebenen Alter übereinstimmen',
    en: 'This date cannot match your given age!',
  },
  tooShort: { id: 'FREE_TEXT_ERROR_TOO_SHORT', de: 'Der Text ist zu kurz', en: 'Text is too short' },
  tooLong: { id: 'FREE_TEXT_ERROR_TOO_LONG', de: 'Der Text ist zu lang', en: 'Text is too long' },
  invalid: { id: 'FREE_TEXT_ERROR_INVALID', de: 'Ungültiger Text', en: 'Invalid text' },
});

/**
 * Shared by all calls, which works because the type is readonly.
 */
const valid: EntryValidity = { type: 'valid' };
const empty: EntryValidity = { type: 'empty' };

/** Validates values while the member types. The service validates them again. */
export class ProfileEntryValidator {
  constructor(private readonly i18n: I18n) {}

  validate(entry: ProfileEditEntry, value: EntryValue): EntryValidity {
    // The default covers the choices and also variants that this client doesn't know.
    switch (entry.__typename) {
      case 'ProfileEditEntryFreeText':
        return this.validateFreeText(entry, value);
      case 'ProfileEditEntryStringList':
        return this.validateStringList(entry, value);
      case 'ProfileEditEntryDate':
        return this.validateDate(entry, value);
      default:
        return this.validateMultiChoice(entry, value);
    }
  }

  /**
   * A choice can't be malformed here, so it only matters whether there is one.
   */
  validateMultiChoice(_entry: ProfileEditEntry, value: EntryValue): EntryValidity {
    return value ? valid : empty;
  }

  validateStringList(_entry: ProfileEditEntry, value: EntryValue): EntryValidity {
    // Blank input is empty, just as ' ' is stored as an empty list.
    return value?.trim() ? valid : empty;
  }

  validateDate(entry: ProfileEditEntry, value: EntryValue): EntryValidity {
    if (entry.__typename !== 'ProfileEditEntryDate' || !value) return empty;
    // The format is tested first because parseProfileDate accepts more: it parses '1.2.2000',
    // which is refused here. Conversely, '31.02.2000' has the right format but yields no date.
    const date = /^\d{2}\.\d{2}\.\d{4}$/.test(value) ? parseProfileDate(value) : undefined;
    if (!date) return this.invalid(texts.dateInvalid);
    const { dateMinValue, dateMaxValue } = entry;
    // Both limits are inclusive and are milliseconds in a string; null means no limit. With a
    // maximum of 30.06.2008, that day passes and 01.07.2008 doesn't.
    const isTooEarly = dateMinValue !== null && date.getTime() < Number(dateMinValue);
    const isTooLate = dateMaxValue !== null && date.getTime() > Number(dateMaxValue);
    return isTooEarly || isTooLate ? this.invalid(texts.dateOutOfRange) : valid;
  }

  validateFreeText(entry: ProfileEditEntry, value: EntryValue): EntryValidity {
    if (entry.__typename !== 'ProfileEditEntryFreeText' || !value) return empty;
    const { freeTextMinLength, freeTextMaxLength, freeTextPattern } = entry;
    // The length is checked before the pattern, so a short text is reported as too short even if
    // it doesn't match either. A limit of 0 or null is skipped. The length counts UTF-16 units, so
    // most emojis count as two or more.
    if (freeTextMinLength && value.length < freeTextMinLength) return this.invalid(texts.tooShort);
    if (freeTextMaxLength && value.length > freeTextMaxLength) return this.invalid(texts.tooLong);
    // Compares with false because an ignored pattern gives undefined, which must not refuse the
    // text.
    if (freeTextPattern && toRegExp(freeTextPattern)?.test(value) === false) return this.invalid(texts.invalid);
    return valid;
  }

  private invalid(text: MessageDescriptor): EntryValidity {
    return { type: 'invalid', errorText: this.i18n.format(text) };
  }
}

/** Returns undefined for a pattern that this browser can't parse. It is ignored then. */
function toRegExp(pattern: string): RegExp | undefined {
  try {
    // Ignores case and isn't anchored, so one match anywhere is enough: '[a-f]' accepts 'xFx '.
    return new RegExp(pattern, 'i');
  } catch {
    return undefined;
  }
}
