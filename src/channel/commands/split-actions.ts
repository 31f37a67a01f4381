/** Several commands in one text, with "|" between them. Behind a backslash it belongs to the command. */
export const splitActions = (text: string): readonly string[] => text.split(/(?<!\\)\|/);
