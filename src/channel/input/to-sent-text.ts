/**
 * Converts a typed text to the format of the service: a single line, and plain names instead of mentions in commands.
 */
export function toSentText(typed: string): string {
  const text = typed.trim().replaceAll('\n', '#');
  if (!text.startsWith('/')) return text;
  // The message after the colon of "/p" and "/m" stays unchanged.
  const colon = /^\/[pm] /.test(text) ? text.indexOf(':') : -1;
  return colon < 0 ? toCommandText(text) : toCommandText(text.slice(0, colon)) + text.slice(colon);
}

/** Replaces mentions by plain names, and each pair of spaces by a single one. */
const toCommandText = (text: string) => text.replace(/\{.(.+?)\}/g, '$1').replace(/\s\s/g, ' ');
