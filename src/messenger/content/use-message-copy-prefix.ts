import { useService } from '#core/container/container-context.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $I18n } from '#core/service-ids.ts';

const date: Intl.DateTimeFormatOptions = { day: '2-digit', month: '2-digit', year: 'numeric' };
const time: Intl.DateTimeFormatOptions = { hour: 'numeric', minute: 'numeric' };

/** Formats a time like "24.12.2025, 20:15". */
export const formatDateAndTime = (timestamp: number, i18n: I18n): string =>
  `${i18n.formatDateTime(timestamp, date)}, ${i18n.formatDateTime(timestamp, time)}`;

/** Returns the text before a copied message: its author and time. */
export function useMessageCopyPrefix(nick: string, timestamp: string): string {
  const i18n = useService($I18n);
  return `${nick} (${formatDateAndTime(Number(timestamp), i18n)}): `;
}
