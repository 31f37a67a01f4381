/** Returns a typed text as the service expects it: on one line, and in commands with plain names for mentions. */
export function toSentText(typed: string): string {
  const text = typed.trim().replaceAll('\n', '#');
  if (!text.startsWith('/')) return text;
  // The message behind the colon of "/p" and "/m" stays as it was typed.
  const colon = /^\/[pm] /.test(text) ? text.indexOf(':') : -1;
  return colon < 0 ? toCommandText(text) : toCommandText(text.slice(0, colon)) + text.slice(colon);
}

/** Each pair of blanks becomes one, so three leave two. */
const toCommandText = (text: string) => text.replace(/\{.(.+?)\}/g, '$1').replace(/\s\s/g, ' ');
