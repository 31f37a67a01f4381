const commandName = /^\s*\/\S+ ?/;

/**
 * Divides the input's text into messages if a command has returned to the input together with other lines. As a part of
 * these lines, a private message would be sent to the whole channel. Takes the messages that have returned. Lines that
 * the member has added since belong to the message above them.
 */
export function separateMessages(text: string, returned: readonly string[]): readonly string[] {
  const isMixed = returned.length > 1 && returned.some(message => commandName.test(message));
  if (!isMixed) return text ? [text] : [];
  const lines = `\n${text}`;
  const starts: number[] = [];
  let end = 0;
  for (const message of returned) {
    // A command is recognised by its name, because the member may have corrected the rest.
    const beginning = `\n${commandName.exec(message)?.[0] ?? message}`;
    const start = lines.indexOf(beginning, end);
    if (start < 0) continue;
    starts.push(start);
    end = start + beginning.length;
  }
  return [0, ...starts].map((start, index) => lines.slice(start + 1, starts[index])).filter(part => part.trim());
}
