import { action, observableRef } from 'mobx';

/** Somebody whom the member may want to mention. */
export interface SuggestedUser {
  readonly id: string;
  readonly nick: string;
}

/** Knows whom and what the inputs suggest. */
export class AutocompleteProviderService {
  /** Whether the member wants commands to be suggested. */
  @observableRef accessor autocompleteSlashCommands = true;

  private readonly userProviders = new Set<() => readonly SuggestedUser[]>();

  @action('Switch the suggestion of commands') setAutocompleteSlashCommands(value: boolean): void {
    this.autocompleteSlashCommands = value;
  }

  /** Those who are near are suggested first. Gives the function that ends it. */
  registerUserProvider(getUsers: () => readonly SuggestedUser[]): () => void {
    this.userProviders.add(getUsers);
    return () => void this.userProviders.delete(getUsers);
  }
}
