/*
 * Holds which photo of which member is shown, and converts that to and from the persisted form of
 * a view.
 */
import type { PersistedViewState, ViewState } from '#core/modules/view-config.ts';

/** The photo that is shown large, with its comments. Immutable. */
export class AlbumDetailsViewState implements ViewState {
  constructor(
    readonly userId?: string,
    readonly photoId?: string,
  ) {}

  static fromPersistedViewState({ state }: PersistedViewState): AlbumDetailsViewState {
    // A missing state becomes an empty object, which leaves both ids undefined instead of
    // throwing. The cast checks nothing at run time.
    const { userId, photoId } = (state ?? {}) as Partial<AlbumDetailsViewState>;
    return new AlbumDetailsViewState(userId, photoId);
  }

  persist(): PersistedViewState {
    return { pathItems: [], state: { userId: this.userId, photoId: this.photoId } };
  }

  showAlbumDetails(userId: string, photoId: string): AlbumDetailsViewState {
    return new AlbumDetailsViewState(userId, photoId);
  }
}
