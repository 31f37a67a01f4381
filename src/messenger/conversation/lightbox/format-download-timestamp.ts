/** Formats a local time like "20240305_071502". */
export function formatDownloadTimestamp(date: Date): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('');
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join('');
  return `${day}_${time}`;
}
