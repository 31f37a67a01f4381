import { daysAgo, formatDayOrDate, notAfterNow } from './day-texts.ts';
import { defineTexts } from './define-texts.ts';
import type { I18n } from './i18n.ts';

/** Newer messages show their age instead of the time. */
const relativeTimestampWindowMs = 5 * 60_000;

const texts = defineTexts({ dayAndTime: { id: 'datetime', de: '{date} um {time}', en: '{date} at {time}' } });

const inWords: Intl.RelativeTimeFormatOptions = { numeric: 'auto' };
const hourAndMinute: Intl.DateTimeFormatOptions = { hour: 'numeric', minute: 'numeric' };

interface TimestampOptions {
  /** Shows the time instead of "today". */
  readonly showTodayMoreSpecific?: boolean;
  readonly alwaysShowTime?: boolean;
  readonly noUpperCase?: boolean;
}

/**
 * Formats the time of a message. Without options, the text is the same for the whole day, so it can be used as a
 * heading.
 */
export function formatMessageTimestamp(
  serviceTime: number,
  i18n: I18n,
  { showTodayMoreSpecific, alwaysShowTime, noUpperCase }: TimestampOptions = {},
): string {
  const time = notAfterNow(serviceTime);
  if (showTodayMoreSpecific && daysAgo(time) === 0) {
    return Date.now() - time <= relativeTimestampWindowMs
      ? i18n.formatDateTimeRelative(time, 'minute', inWords)
      : i18n.formatDateTime(time, hourAndMinute);
  }
  const day = formatDayOrDate(time, i18n);
  const text = alwaysShowTime
    ? i18n.format(texts.dayAndTime, { date: day, time: i18n.formatDateTime(time, hourAndMinute) })
    : day;
  return noUpperCase ? text : text.toUpperCase();
}
