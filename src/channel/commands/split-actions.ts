/** Splits a text with several commands at "|". An escaped "\|" is part of a command. */
export const splitActions = (text: string): readonly string[] => text.split(/(?<!\\)\|/);
