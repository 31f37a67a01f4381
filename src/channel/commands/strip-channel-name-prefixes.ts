/** Removes the prefixes of a channel name in links, which say where the link was pressed and how to join. */
export const stripChannelNamePrefixes = (text: string): string => text.replace(/sid~.+?:/, '').replace(/^[+?]/, '');
