import type { AutocompleteOption } from '#shell/autocomplete/autocomplete-options.ts';
import { type ChannelSlashCommandDefinition, channelSlashCommands } from './slash-commands.ts';

/** A suggested command, or the typed word itself. */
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

/** Prefix of a channel name. */
const controlPrefix = /^\+/;

export const withoutControlKeys = (text: string): string => text.replace(controlPrefix, '');
export const controlKeysOf = (text: string): string => controlPrefix.exec(text)?.[0] ?? '';

/**
 * Returns the commands that begin with the typed word. Unless the word itself is a command, it is the first suggestion.
 */
export function completeCommandWord(typed: string): readonly SlashCommandOption[] {
  const word = withoutControlKeys(typed);
  const matches = offeredCommands.filter(({ key }) => key.startsWith(word));
  if (word === '' || matches.some(({ key }) => key === word)) return matches;
  return [new SlashCommandOption(typed, { autocompleteType: 'none' }), ...matches];
}

/** The command whose parameter is being typed. */
export interface SlashContext {
  readonly command: ChannelSlashCommandDefinition | undefined;
  /** The typed command, including the slash. */
  readonly trigger: string;
}

export function parseSlashTrigger(word: string): SlashContext {
  const name = word.toLowerCase();
  return { command: channelSlashCommands[name], trigger: `/${name}` };
}
