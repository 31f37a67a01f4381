import type { AutocompleteOption } from '#shell/autocomplete/autocomplete-options.ts';
import { type ChannelSlashCommandDefinition, channelSlashCommands } from './slash-commands.ts';

/** A command that is offered, or the typed word itself. */
export class SlashCommandOption implements AutocompleteOption {
  constructor(
    readonly key: string,
    readonly data: ChannelSlashCommandDefinition,
  ) {}

  toString(): string {
    return this.key;
  }
}

const offeredCommands = Object.entries(channelSlashCommands)
  .filter(([, { isHidden }]) => !isHidden)
  .map(([command, data]) => new SlashCommandOption(command, data))
  .sort((one, other) => (one.key < other.key ? -1 : 1));

/** May stand before the name of a channel. */
const controlPrefix = /^\+/;

export const withoutControlKeys = (text: string): string => text.replace(controlPrefix, '');
export const controlKeysOf = (text: string): string => controlPrefix.exec(text)?.[0] ?? '';

/** The commands that begin with a word, after the word itself unless it is one. */
export function completeCommandWord(typed: string): readonly SlashCommandOption[] {
  const word = withoutControlKeys(typed);
  const matches = offeredCommands.filter(({ key }) => key.startsWith(word));
  if (word === '' || matches.some(({ key }) => key === word)) return matches;
  return [new SlashCommandOption(typed, { autocompleteType: 'none', description: 'Aktuelle Eingabe' }), ...matches];
}

/** The command whose parameter is being typed. */
export interface SlashContext {
  readonly command: ChannelSlashCommandDefinition | undefined;
  /** With its slash. */
  readonly trigger: string;
}

export function parseSlashTrigger(word: string): SlashContext {
  const name = word.toLowerCase();
  return { command: channelSlashCommands[name], trigger: `/${name}` };
}
