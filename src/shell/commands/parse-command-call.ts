export interface CommandCall {
  /** The name without the slash. */
  readonly commandName: string;
  /** Everything after the first space, unchanged. */
  readonly parameter: string;
}

/** The name ends at the first space. A text with several lines isn't a command. */
const commandForm = /^\/([^ \r\n]+)(?: (.*))?$/;

export function parseCommandCall(text: string): CommandCall | undefined {
  const [, name, parameter = ''] = commandForm.exec(text) ?? [];
  return name === undefined ? undefined : { commandName: name.toLowerCase(), parameter };
}
