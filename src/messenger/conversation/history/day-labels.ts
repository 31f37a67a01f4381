import type { I18n } from '#core/i18n/i18n.ts';
import { formatMessageTimestamp } from '#core/i18n/message-time.ts';

/** Returns a function that returns the label of a message's day. Each day is formatted only once. */
export function createDayLabels(i18n: I18n): (time: number) => string {
  let start = 0;
  let end = 0;
  let label = '';
  return time => {
    if (time < start || time >= end) {
      const date = new Date(time);
      start = new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();
      end = new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1).getTime();
      label = formatMessageTimestamp(time, i18n);
    }
    return label;
  };
}
