export interface CommandCall {
  /** Without the slash. */
  readonly commandName: string;
  /** Everything after the first blank, as it was written. */
  readonly parameter: string;
}

/** Only a blank ends the name, and a text of several lines is none. */
const commandForm = /^\/([^ \r\n]+)(?: (.*))?$/;

export function parseCommandCall(text: string): CommandCall | undefined {
  const [, name, parameter = ''] = commandForm.exec(text) ?? [];
  return name === undefined ? undefined : { commandName: name.toLowerCase(), parameter };
}
