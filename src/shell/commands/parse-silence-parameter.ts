type SilenceOrder =
  | { readonly kind: 'revertSilence'; readonly channel: string }
  | { readonly kind: 'silence'; readonly channel: string; readonly days: number | null };

/** A mark that apps put in front of the parameter. */
const appMark = /sid~.+?:/;

/** Parses "Channel" or "Channel:days", and "!Channel" to undo the silence. */
export function parseSilenceParameter(parameter: string): SilenceOrder {
  const order = parameter.replace(appMark, '');
  if (order.startsWith('!')) return { kind: 'revertSilence', channel: order.slice(1) };
  const [channel = '', days] = order.split(':');
  return { kind: 'silence', channel, days: days === undefined || Number.isNaN(Number(days)) ? null : Number(days) };
}
