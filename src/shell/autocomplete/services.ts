import type { Mv3Container } from '#core/container/mv3-container.ts';
import { $AutocompleteProviderService } from '../service-ids.ts';
import { AutocompleteProviderService } from './autocomplete-provider-service.ts';

export function registerServices({ loggedInScope }: Mv3Container): void {
  loggedInScope.bind($AutocompleteProviderService).toSingleton(AutocompleteProviderService);
}
