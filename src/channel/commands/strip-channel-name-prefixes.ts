/** A name may come with the place that it was pressed in, and with a mark of how to go there. */
export const stripChannelNamePrefixes = (text: string): string => text.replace(/sid~.+?:/, '').replace(/^[+?]/, '');
