import { memberMemory } from '#core/storage/member-memory.ts';
import type { AutocompleteChannel } from './autocomplete-channel.ts';
import type { AutocompleteProviderService, SuggestedUser } from './autocomplete-provider-service.ts';
import type { HistoryEntry } from './input-history.ts';

/** An option in the menu above an input. `toString` returns the text that is inserted. */
export interface AutocompleteOption {
  readonly key: string;
  toString(): string;
}

/** Whether the text of an option begins with the typed one, in lower or upper case. */
export const beginsWith = (option: AutocompleteOption, typed: string): boolean =>
  option.toString().toLowerCase().startsWith(typed.toLowerCase());

class TextOption implements AutocompleteOption {
  constructor(
    readonly key: string,
    private readonly text = key,
  ) {}

  toString(): string {
    return this.text;
  }
}

export class UserMentionOption extends TextOption {
  constructor(readonly user: SuggestedUser) {
    super(user.nick);
  }
}

export class ChannelMentionOption extends TextOption {
  constructor(readonly channel: AutocompleteChannel) {
    super(channel.id, channel.name);
  }
}

/** A channel name that doesn't exist yet. */
export class ChannelNameOption extends TextOption {}

/** A text that the member has sent before. */
export class HistoryOption extends TextOption {
  constructor(readonly entry: HistoryEntry) {
    super(entry.text);
  }
}

/** Returns undefined if the options couldn't be loaded. */
type FetchOptions<TOption> = (
  suggestions: AutocompleteProviderService,
  query: string,
) => readonly TOption[] | Promise<readonly TOption[] | undefined>;

/** Remembers the last query without results. Longer queries that begin with it have none either and aren't sent. */
function skipAfterEmptyQuery<TOption>(fetchOptions: FetchOptions<TOption>) {
  let emptyQuery = '';
  memberMemory({
    clear() {
      emptyQuery = '';
    },
  });
  return async (suggestions: AutocompleteProviderService, query: string): Promise<readonly TOption[]> => {
    if (emptyQuery && query.startsWith(emptyQuery)) return [];
    const options = await fetchOptions(suggestions, query);
    emptyQuery = options?.length === 0 ? query : '';
    return options ?? [];
  };
}

export const fetchUserMentionOptions = skipAfterEmptyQuery((suggestions, query) =>
  suggestions.getUsers(query).map(user => new UserMentionOption(user)),
);

export const fetchChannelMentionOptions = skipAfterEmptyQuery(async (suggestions, query) =>
  (await suggestions.getChannels(query))?.map(channel => new ChannelMentionOption(channel)),
);
