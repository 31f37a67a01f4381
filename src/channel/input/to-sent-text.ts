/** What a typed text becomes on its way: one line, and in commands plain names in place of mentions. */
export function toSentText(typed: string): string {
  const text = typed.trim().replaceAll('\n', '#');
  if (!text.startsWith('/')) return text;
  // Behind the names of "/p" and "/m" stands a message, which keeps everything.
  const colon = /^\/[pm] /.test(text) ? text.indexOf(':') : -1;
  return colon < 0 ? toCommandText(text) : toCommandText(text.slice(0, colon)) + text.slice(colon);
}

/** Each pair of blanks becomes one, so three leave two. */
const toCommandText = (text: string) => text.replace(/\{.(.+?)\}/g, '$1').replace(/\s\s/g, ' ');
