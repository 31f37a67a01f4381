import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { defineServiceId, type ServiceOf } from '../container/service-id.ts';
import { Disposable } from '../foundation/disposable.ts';
import { disposableTimeout, runWhenIdle } from '../foundation/timers.ts';
import { isOutdated } from './client-release.ts';
import { fetchWithRetries } from './fetch-with-retries.ts';

/** Delay after the first screen is visible, in ms. It leaves the connection to what the member does first. */
const MEMBER_FIRST_MS = 5000;
const NO_LIMIT = 0;

export const $LaterFilesService = defineServiceId<LaterFilesService>('$LaterFilesService');

/**
 * Fetches all files of the client that aren't loaded yet, so that the browser keeps them. Otherwise no further screen
 * could be opened after the next release, because the server may no longer have them.
 */
export class LaterFilesService {
  static readonly inject = [$AuthenticatedClientService] as const;

  readonly dispose = Disposable.fn();

  constructor({ firstScreen }: ServiceOf<typeof $AuthenticatedClientService>) {
    const list = globalThis.clientFiles?.later;
    const { connection } = navigator as { connection?: { saveData?: boolean } };
    if (!list || connection?.saveData) return;
    firstScreen.shown.then(() => {
      this.dispose.track(disposableTimeout(MEMBER_FIRST_MS, () => runWhenIdle(() => this.fetchAll(list), NO_LIMIT)));
    });
  }

  /** One after the other, so that requests of the member don't have to wait. */
  private async fetchAll(list: string): Promise<void> {
    const files = await fetchFile<string[]>(list, response => response.json());
    for (const file of files ?? []) {
      if (this.dispose.disposed) return;
      // Browsers only keep files that were read completely.
      const content = await fetchFile(file, response => response.blob());
      if (!content && (await isOutdated())) return;
    }
  }
}

/** Returns undefined if the file can't be fetched. It is requested again when it is needed. */
function fetchFile<TContent>(address: string, read: (response: Response) => Promise<TContent>) {
  return fetchWithRetries(async () => {
    const response = await fetch(address, { priority: 'low' });
    if (!response.ok) throw new Error(`Status ${response.status}`);
    return read(response);
  }).catch(() => undefined);
}
