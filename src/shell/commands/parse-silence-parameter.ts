type SilenceOrder =
  | { readonly kind: 'revertSilence'; readonly channel: string }
  | { readonly kind: 'silence'; readonly channel: string; readonly days: number | null };

/** Apps put their own mark in front of what they send. */
const appMark = /sid~.+?:/;

/** Reads "Channel", "Channel:days", or "!Channel" for the way back. */
export function parseSilenceParameter(parameter: string): SilenceOrder {
  const order = parameter.replace(appMark, '');
  if (order.startsWith('!')) return { kind: 'revertSilence', channel: order.slice(1) };
  const [channel = '', days] = order.split(':');
  return { kind: 'silence', channel, days: days === undefined || Number.isNaN(Number(days)) ? null : Number(days) };
}
