import { action, observable } from 'mobx';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { type CallContext, repeatable } from '#connection/client/call-context.ts';
import { editAlbumTitle } from '#connection/operations/albums.ts';

interface AlbumEntry {
  readonly albumId: string;
  readonly newTitle: string;
  readonly isSaved: boolean;
}

/** Holds the new titles of the member's albums until they are saved, and the photos that are chosen for deletion. */
export class AlbumTitlesEditor {
  readonly selectedPhotoIds = observable.set<string>();
  private readonly albumEntries;

  /** Titles that couldn't be saved are stored in `kept`, by the id of the album. The next editor sends them again. */
  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly kept: Map<string, string>,
  ) {
    this.albumEntries = observable.map<string, AlbumEntry>(
      [...kept].map(([albumId, newTitle]) => [albumId, { albumId, newTitle, isSaved: false }]),
      { deep: false },
    );
  }

  get hasChanges(): boolean {
    return this.unsaved.length > 0;
  }

  getTitle({ id, title }: { readonly id: string; readonly title: string }): string {
    return this.albumEntries.get(id)?.newTitle ?? title;
  }

  @action('Change an album title') changeTitle(albumId: string, newTitle: string): void {
    this.albumEntries.set(albumId, { albumId, newTitle, isSaved: false });
  }

  /** Call this when an album was deleted, because its title can't be saved any more. */
  @action('Forget an album title') forget(albumId: string): void {
    this.albumEntries.delete(albumId);
    this.kept.delete(albumId);
  }

  @action('update photo selection') toggleSelection(photoId: string): void {
    if (!this.selectedPhotoIds.delete(photoId)) this.selectedPhotoIds.add(photoId);
  }

  @action('clear selected photos') clearSelection(): void {
    this.selectedPhotoIds.clear();
  }

  /** Must be called when the albums have changed, because photos that no longer exist can't be deleted. */
  @action('Deselect missing photos') keepSelected(photos: readonly { readonly id: string }[]): void {
    for (const id of this.selectedPhotoIds) {
      if (!photos.some(photo => photo.id === id)) this.selectedPhotoIds.delete(id);
    }
  }

  /** Resolves to true if all titles were saved. */
  async save(context?: CallContext): Promise<boolean> {
    const outcomes = await Promise.all(this.unsaved.map(entry => this.saveTitle(entry, context)));
    this.kept.clear();
    for (const { albumId, newTitle } of this.unsaved) this.kept.set(albumId, newTitle);
    return outcomes.every(Boolean);
  }

  private get unsaved(): readonly AlbumEntry[] {
    return [...this.albumEntries.values()].filter(({ isSaved }) => !isSaved);
  }

  private async saveTitle(entry: AlbumEntry, context?: CallContext): Promise<boolean> {
    const { albumId, newTitle } = entry;
    const { currentMv3Client } = this.connection;
    const variables = { id: albumId, title: newTitle };
    const result = await currentMv3Client.mutateWithResultPromise(editAlbumTitle, variables, {
      ...repeatable,
      ...context,
    });
    const isSaved = result.isOk() && result.value.__typename === 'ChangeAlbumTitleSuccess';
    if (isSaved) this.markSaved(entry);
    else if (result.isOk() && result.value.__typename === 'NotFoundError') this.forget(albumId);
    return isSaved;
  }

  @action('Unmark album title dirty') private markSaved(entry: AlbumEntry): void {
    const { albumId } = entry;
    if (this.albumEntries.get(albumId) === entry) this.albumEntries.set(albumId, { ...entry, isSaved: true });
  }
}
