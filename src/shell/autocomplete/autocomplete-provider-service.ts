import { action, observable } from 'mobx';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CallError, logCallError } from '#connection/client/call-errors.ts';
import { channelGroupsByPrefix, initialChannelAutocomplete } from '#connection/operations/channel.ts';
import type { AutocompleteChannelGroupFragment } from '#connection/operations/fragments/channels.generated.ts';
import { $AuthenticatedClientService, $AuthService } from '#connection/service-ids.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { uniqueBy } from '#core/foundation/lists.ts';
import type { Result } from '#core/foundation/result.ts';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { $LocalStorage } from '#core/service-ids.ts';
import type { LocalStorage } from '#core/storage/local-storage.ts';
import { StorageKey } from '#core/storage/storage-key.ts';
import { $ContactsService } from '#profile/contacts/service-ids.ts';
import { type AutocompleteChannel, toAutocompleteChannels } from './autocomplete-channel.ts';
import { clearInputHistory } from './input-history.ts';
import { PeriodicRefreshQuery } from './periodic-refresh-query.ts';

/** A member who can be mentioned. */
export interface SuggestedUser {
  readonly id: string;
  readonly nick: string;
}

const slashCommandsKey = StorageKey.withJsonSerializer({ name: 'autocompleteSlashCommands', defaultValue: true });
const skinColorKey = StorageKey.withJsonSerializer({ name: 'emojiSkinColorIndex', defaultValue: 0 });

const LONGEST_IDLE_WAIT_MS = 10_000;

/** Provides the suggestions for inputs. */
export class AutocompleteProviderService {
  static readonly inject = [$AuthenticatedClientService, $LocalStorage, $AuthService, lazy($ContactsService)] as const;

  readonly dispose = Disposable.fn();

  /** Whether the member wants suggestions for slash commands. */
  @observable accessor autocompleteSlashCommands: boolean;
  @observable accessor emojiSkinColorIndex: number;

  private readonly userProviders = new Set<() => readonly SuggestedUser[]>();
  private readonly initialChannels = new PeriodicRefreshQuery(
    fetchPolicy =>
      toChannels(
        this.client.queryWithResultPromise(initialChannelAutocomplete, {}, fetchPolicy, { waitsForStart: true }),
      ),
    false,
  );
  private readonly channelsByLetter = new Map<string, PeriodicRefreshQuery<AutocompleteChannel[] | undefined>>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly storage: LocalStorage,
    auth: AuthService,
    getContacts: () => Promise<ServiceOf<typeof $ContactsService>>,
  ) {
    const slashCommands: unknown = storage.getEntry(slashCommandsKey).get();
    const skinColor: unknown = storage.getEntry(skinColorKey).get();
    // unreadable values count as not set
    this.autocompleteSlashCommands = typeof slashCommands === 'boolean' ? slashCommands : true;
    this.emojiSkinColorIndex = typeof skinColor === 'number' ? skinColor : 0;
    this.dispose.track(auth.onBeforeVoluntaryLogout.sub(clearInputHistory));
    // Leaves the line to more urgent requests of the login.
    runWhenIdle(() => this.prepare(getContacts), LONGEST_IDLE_WAIT_MS);
  }

  private async prepare(getContacts: () => Promise<ServiceOf<typeof $ContactsService>>) {
    if (this.dispose.disposed) return;
    void this.initialChannels.get();
    const contacts = await getContacts();
    this.registerUserProvider(() => contacts.allContacts);
  }

  @action('Switch the suggestion of commands') setAutocompleteSlashCommands(value: boolean): void {
    this.autocompleteSlashCommands = value;
    this.storage.getEntry(slashCommandsKey).set(value);
  }

  @action('Choose a skin color') setEmojiSkinColorIndex(index: number): void {
    this.emojiSkinColorIndex = index;
    this.storage.getEntry(skinColorKey).set(index);
  }

  /** If two providers return the same user, the first one's record wins. Returns the function that unregisters. */
  registerUserProvider(getUsers: () => readonly SuggestedUser[]): () => void {
    this.userProviders.add(getUsers);
    return () => void this.userProviders.delete(getUsers);
  }

  getUsers(prefix: string): SuggestedUser[] {
    const users = Array.from(this.userProviders, getUsers => getUsers()).flat();
    return uniqueBy(users, ({ id }) => id)
      .filter(({ nick }) => nick && startsWith(nick, prefix))
      .sort((a, b) => a.nick.localeCompare(b.nick));
  }

  /** Resolves to undefined if the channels couldn't be loaded. */
  async getChannels(prefix: string): Promise<AutocompleteChannel[] | undefined> {
    const [letter] = prefix;
    if (!letter) return this.initialChannels.get();
    let channels = this.channelsByLetter.get(letter);
    if (!channels) {
      channels = new PeriodicRefreshQuery(
        policy => toChannels(this.client.queryWithResultPromise(channelGroupsByPrefix, { prefix: letter }, policy)),
        true,
      );
      this.channelsByLetter.set(letter, channels);
    }
    return (await channels.get())?.filter(({ name }) => startsWith(name, prefix));
  }

  private get client() {
    return this.connection.currentMv3Client;
  }
}

async function toChannels(answer: PromiseLike<Result<readonly AutocompleteChannelGroupFragment[], CallError>>) {
  const result = await answer;
  if (result.isError()) logCallError('Error fetching channel category', result.value);
  return result.match({ ok: toAutocompleteChannels, error: undefined });
}

const startsWith = (text: string, prefix: string) => text.toLowerCase().startsWith(prefix.toLowerCase());
