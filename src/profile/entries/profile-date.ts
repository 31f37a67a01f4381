const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Formats a time in ms as "DD.MM.YYYY", in the time zone of the device. */
export function formatProfileDate(timestamp: string | null | undefined): string {
  const date = new Date(Number.parseInt(timestamp ?? '', 10));
  if (Number.isNaN(date.getTime())) return '';
  return [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()].join('.');
}

/** Parses the first three numbers of a text as day, month and year. Undefined for a date that doesn't exist. */
export function parseProfileDate(text: string): Date | undefined {
  const [day, month, year] = (text.match(/\d+/g) ?? []).map(Number);
  if (day === undefined || month === undefined || year === undefined) return undefined;
  const date = new Date(year, month - 1, day);
  const isThatDay = date.getDate() === day && date.getMonth() === month - 1 && date.getFullYear() === year;
  return isThatDay ? date : undefined;
}
