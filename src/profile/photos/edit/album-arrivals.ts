import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { getAlbumInfoForProfile } from '#connection/operations/albums.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { readAlbumInfo } from '../album-info.ts';

/**
 * Keeps photos from being stored twice in an album if the answer to an upload is lost. Nothing connects an upload with
 * its photo in the album, so the new photos are counted.
 */
export class AlbumArrivals {
  private before: readonly string[] = [];
  private found = 0;
  /** Photos that may have arrived without an answer. */
  private readonly unanswered = new Set<File>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly users: UserService,
    private readonly albumId: string,
  ) {}

  /**
   * Must be called before photos are uploaded. Resolves to false if the album can't be loaded. No photo must be uploaded
   * then, because it couldn't be found if its answer is lost.
   */
  async prepare(): Promise<boolean> {
    if (this.unanswered.size > 0) return true;
    const photos = await this.load();
    if (!photos) return false;
    this.before = photos;
    this.found = 0;
    return true;
  }

  /**
   * Uploads a photo, unless an earlier upload has brought it already. `upload` resolves to "unanswered" if the photo may
   * have arrived.
   */
  async uploadOnce<TOutcome>(
    photo: File,
    upload: () => Promise<TOutcome>,
  ): Promise<TOutcome | 'success' | 'unanswered'> {
    if (this.unanswered.has(photo)) {
      const isThere = await this.find();
      if (isThere === undefined) return 'unanswered';
      this.unanswered.delete(photo);
      if (isThere) return 'success';
    }
    const outcome = await upload();
    if (outcome === 'success') this.found++;
    if (outcome !== 'unanswered') return outcome;
    if (await this.find()) return 'success';
    this.unanswered.add(photo);
    return outcome;
  }

  /** Looks for another new photo. Resolves to undefined if the album can't be loaded. */
  private async find(): Promise<boolean | undefined> {
    const photos = await this.load();
    if (!photos) return undefined;
    const isThere = photos.filter(id => !this.before.includes(id)).length > this.found;
    if (isThere) this.found++;
    return isThere;
  }

  private async load(): Promise<readonly string[] | undefined> {
    const { id: userId } = await this.users.getCurrentUser();
    const { currentMv3Client } = this.connection;
    const result = await currentMv3Client.queryWithResultPromise(getAlbumInfoForProfile, { userId }, 'no-cache');
    const info = result.isOk() && result.value && readAlbumInfo(result.value);
    return info ? info.albums.find(({ id }) => id === this.albumId)?.albumPhotos.map(({ id }) => id) : undefined;
  }
}
