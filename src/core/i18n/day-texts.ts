import { defineTexts } from './define-texts.ts';
import type { I18n } from './i18n.ts';
import { relativeAmount } from './relative-time.ts';

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

const lastOnlineTexts = defineTexts({
  minutes: { id: 'core.last-online-time.today.relative-minutes', de: 'vor {minutes} min', en: '{minutes} min ago' },
  hours: { id: 'core.last-online-time.today.relative-hours', de: 'vor {hours}h', en: '{hours}h ago' },
  date: { id: 'core.last-online-time.absolute-date', de: 'am {date}', en: 'on {date}' },
});

/** Constants, because the formatters are cached by the identity of their options. */
const inWords: Intl.RelativeTimeFormatOptions = { numeric: 'auto' };
const shortDate: Intl.DateTimeFormatOptions = { day: '2-digit', month: '2-digit', year: '2-digit' };

/** Returns 0 for today, 1 for yesterday, and negative numbers for the future. Compares calendar days, not hours. */
export function daysAgo(time: number): number {
  return 0 - relativeAmount(time, 'day').amount;
}

/** Returns the current time if the given time is in the future. The service's clock may be ahead of the device's. */
export const notAfterNow = (time: number): number => Math.min(time, Date.now());

/** Returns "yesterday" or a similar word, or the date if the day is at least `limit` days ago. For past events only. */
export function formatDayOrDate(serviceTime: number, i18n: I18n, limit = 2): string {
  const time = notAfterNow(serviceTime);
  return daysAgo(time) < limit
    ? i18n.formatDateTimeRelative(time, 'day', inWords)
    : i18n.formatDateTime(time, shortDate);
}

/** Returns a short text that says when a member was last online. */
export function formatLastOnline(serviceTime: number, i18n: I18n): string {
  const time = notAfterNow(serviceTime);
  const days = daysAgo(time);
  if (days > 14) return i18n.format(lastOnlineTexts.date, { date: formatDayOrDate(time, i18n, 0) });
  if (days !== 0) return i18n.formatDateTimeRelative(time, 'day', inWords);
  const age = Date.now() - time;
  return age < HOUR_MS
    ? i18n.format(lastOnlineTexts.minutes, { minutes: Math.floor(age / MINUTE_MS) })
    : i18n.format(lastOnlineTexts.hours, { hours: Math.floor(age / HOUR_MS) });
}
