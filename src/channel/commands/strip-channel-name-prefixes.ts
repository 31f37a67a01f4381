/** Removes what links put before a channel's name: where they were pressed, and how to join. */
export const stripChannelNamePrefixes = (text: string): string => text.replace(/sid~.+?:/, '').replace(/^[+?]/, '');
