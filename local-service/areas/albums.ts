/*
 * Keeps the members' photo albums, their photos and the comments on them, and answers the client's
 * queries and mutations about them. Albums holds the data per member, and the resolvers reach it
 * through the request's community. A mutation first finds the album or photo by its id, then
 * checks the viewer's rights, and only then changes the stored objects in place. Comments and
 * deletions also reach the messenger, where a message is tied to its photo and comment by their
 * ids.
 */
import { chatText } from '../community/chat-text.ts';
import { DAY } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import type { Photo } from '../community/photos.ts';
import { albumPlansOf } from '../seed/albums.ts';
import type { RequestContext, Resolver, Resolvers } from '../server/executable-schema.ts';
import { internalError, notFoundError, success } from './answers.ts';

/**
 * The text is already formatted by chatText. The timestamp is the clock's time as a string.
 */
interface Comment {
  readonly id: string;
  readonly sender: Member;
  readonly timestamp: string;
  readonly text: string;
}

/**
 * Description and comments are replaced on this object, so code that changes a photo must work on
 * the stored object and not on a copy. An empty description means that there is none.
 */
export interface AlbumPhoto {
  readonly id: string;
  readonly owner: Member;
  description: string;
  comments: Comment[];
}

interface Album {
  readonly id: string;
  readonly owner: Member;
  title: string;
  photos: AlbumPhoto[];
}

const MOST_ALBUMS = 10;

/** All albums. An album's id begins with its owner's id, so that its photos are found without searching all members. */
export class Albums {
  /**
   * Counts albums, photos and comments together, so a number is never given out twice. If a member
   * with id 7 gets the first album and then a photo, the album is "7-1" and the photo is added
   * with "7-2".
   */
  private lastId = 0;
  /**
   * Builds a member's albums from the seed plans. It uses the same create, addPhoto and comment
   * methods as the resolvers, so seeded ids come from the same counter.
   */
  private readonly albums = new PerMember<Album[]>(owner =>
    albumPlansOf(owner).map(({ title, scenes, description = '', comments = [] }) => {
      const album = this.create(owner, title);
      for (const scene of scenes) this.addPhoto(album, { scene, seed: `${owner.nick} ${title}` });
      // Seeded comments are dated a day apart, with the oldest first: place 0 is 12 days old,
      // place 1 is 11 days old.
      const texts = comments.map(([nick, text], place) =>
        this.comment(this.community.members.named(nick), text, (12 - place) * DAY),
      );
      // The plan's description and comments belong to the album's first photo. An album without
      // scenes has no photo to take them.
      if (album.photos[0]) Object.assign(album.photos[0], { description, comments: texts });
      return album;
    }),
  );
  /**
   * The profile photo is no part of an album, so its record is kept here. The prefix in the id
   * tells findPhoto to look here instead of in the albums.
   */
  private readonly profilePhotos = new PerMember<AlbumPhoto>(owner => ({
    id: `profile-${owner.id}`,
    owner,
    description: '',
    comments: [],
  }));

  constructor(private readonly community: Community) {}

  of(owner: Member): Album[] {
    return this.albums.of(owner);
  }

  photosOf(owner: Member): AlbumPhoto[] {
    return this.of(owner).flatMap(({ photos }) => photos);
  }

  /**
   * Only makes the album. The caller has to put it into the owner's list, because the seed and
   * createAlbum place it differently.
   */
  create(owner: Member, title: string): Album {
    return { id: `${owner.id}-${++this.lastId}`, owner, title, photos: [] };
  }

  /**
   * The suggested id starts with the owner's id, which findPhoto relies on. The photo is stored
   * under the id that the photo store returns.
   */
  addPhoto(album: Album, photo: Photo): void {
    const id = this.community.photos.add(photo, `${album.owner.id}-${++this.lastId}`);
    album.photos.push({ id, owner: album.owner, description: '', comments: [] });
  }

  findPhoto(id: string): AlbumPhoto | undefined {
    // Reads the owner from the id: "7-12" gives owner 7 and a search through that member's albums,
    // while "profile-7" gives the profile photo of 7. An id of another form leaves ownerId
    // undefined.
    const [, isProfile, ownerId] = /^(profile-)?(\d+)/.exec(id) ?? [];
    const owner = this.community.members.get(ownerId);
    if (!owner) return undefined;
    return isProfile ? this.profilePhoto(owner) : this.photosOf(owner).find(photo => photo.id === id);
  }

  /** The profile picture as a photo, because it can be commented on as well. Undefined if there is none. */
  profilePhoto(owner: Member): AlbumPhoto | undefined {
    return owner?.hasPicture ? this.profilePhotos.of(owner) : undefined;
  }

  /**
   * Only makes the comment, so the caller has to attach it to a photo. The age is subtracted from
   * the current time and is 0 for a new comment.
   */
  comment(sender: Member, text: string, age = 0): Comment {
    const timestamp = String(this.community.clock.now() - age);
    return { id: String(++this.lastId), sender, timestamp, text: chatText(text) };
  }

  /** Removes a comment, and also hides it in the messenger, where both members can see it. */
  removeComment(photo: AlbumPhoto, comment: Comment): void {
    // Compares objects and not ids, so the comment must be the one that was found on this photo.
    photo.comments = photo.comments.filter(other => other !== comment);
    this.community.conversations.changeContentType(
      ({ commentId }) => commentId === comment.id,
      'ConversationHiddenPhotoCommentMessageContent',
    );
  }

  /**
   * Takes the photos out of the owner's albums, then marks the messages about them as deleted.
   * Each album gets a new array from the filter. This matters when the caller passes album.photos
   * itself, as deleteAlbum does: the passed array stays complete, so the second step still finds
   * all ids.
   */
  removePhotos(owner: Member, photos: readonly AlbumPhoto[]): void {
    for (const album of this.of(owner)) album.photos = album.photos.filter(photo => !photos.includes(photo));
    this.community.conversations.changeContentType(
      ({ albumPhotoId }) => photos.some(({ id }) => id === albumPhotoId),
      'ConversationDeletedPhotoCommentMessageContent',
    );
  }
}

/**
 * Wraps a mutation that needs one of the viewer's own albums. Only the viewer's list is searched,
 * so another member's album gives the same error as an unknown id.
 */
const ownAlbum =
  <Args>(act: (album: Album, args: Args, context: RequestContext) => unknown): Resolver =>
  (_, args: Args & { albumId: string }, context) => {
    const album = context.community.albums.of(context.viewer).find(({ id }) => id === args.albumId);
    return album ? act(album, args, context) : internalError;
  };

/**
 * Wraps a mutation that works on a photo of any member, profile photos included. It doesn't check
 * ownership, so the wrapped function must do that where it matters.
 */
const anyPhoto =
  <Args>(act: (photo: AlbumPhoto, args: Args, context: RequestContext) => unknown): Resolver =>
  (_, args: Args & { albumPhotoId: string }, context) => {
    const photo = context.community.albums.findPhoto(args.albumPhotoId);
    return photo ? act(photo, args, context) : notFoundError;
  };

const describe = ({ description }: AlbumPhoto) =>
  description ? { formattedText: chatText(description), rawText: description } : null;

/** Adds a comment, and sends it to the photo's owner as a message. */
function sendComment(photo: AlbumPhoto, text: string, { community, viewer }: RequestContext) {
  // Owners can comment on their own photos whatever canWriteTo says.
  if (!community.relations.canWriteTo(viewer, photo.owner) && viewer !== photo.owner) {
    return { __typename: 'CantCommentError', reason: 'IGNORED' };
  }
  const comment = community.albums.comment(viewer, text);
  photo.comments = [...photo.comments, comment];
  if (viewer !== photo.owner) {
    // The commentId ties the message to the comment, so that removeComment can hide it later.
    const content = {
      __typename: 'ConversationVisiblePhotoCommentMessageContent',
      albumPhotoId: photo.id,
      commentId: comment.id,
      formattedText: comment.text,
    } as const;
    community.conversations.notify(community.conversations.between(viewer, photo.owner), { sender: viewer, content });
  }
  return { __typename: 'AlbumPhotoComment', ...comment };
}

export const albumResolvers: Resolvers = {
  UserQuery: {
    albumPhotoComments: (_, { albumPhotoId }: { albumPhotoId: string }, { community }) =>
      community.albums.findPhoto(albumPhotoId)?.comments ?? [],
    photoUrl(_, { photoId }: { photoId: string }, { community, origin }) {
      return community.albums.findPhoto(photoId)
        ? { __typename: 'PhotoUrl', url: `${origin}/photos/${photoId}` }
        : internalError;
    },
  },
  UserMutation: {
    createAlbum(_, { position, title }: { position: number; title: string }, { community, viewer }) {
      const albums = community.albums.of(viewer);
      if (albums.length >= MOST_ALBUMS) return { __typename: 'AlbumLimitReachedError' };
      const album = community.albums.create(viewer, title);
      // The list is changed in place, which is what stores the album. A position past the end
      // appends it.
      albums.splice(position, 0, album);
      return { __typename: 'Album', ...album };
    },
    changeAlbumTitle: ownAlbum((album, { newTitle }: { newTitle: string }) => {
      album.title = newTitle;
      return { __typename: 'ChangeAlbumTitleSuccess', title: newTitle };
    }),
    deleteAlbum: ownAlbum((album, _args, { community, viewer }) => {
      const albums = community.albums.of(viewer);
      community.albums.removePhotos(viewer, album.photos);
      albums.splice(albums.indexOf(album), 1);
      return { __typename: 'DeleteAlbumSuccess', albumId: album.id };
    }),
    changeAlbumOrder(_, { newAlbumOrder }: { newAlbumOrder: string[] }, { community, viewer }) {
      const albums = community.albums.of(viewer);
      // The new order must name each of the viewer's albums. Otherwise indexOf would give -1 for a
      // missing one and move it to the front. Unknown ids in the order do no harm, since only the
      // relative places count.
      if (albums.some(({ id }) => !newAlbumOrder.includes(id))) return notFoundError;
      albums.sort((one, other) => newAlbumOrder.indexOf(one.id) - newAlbumOrder.indexOf(other.id));
      return success;
    },
    createAlbumPhotoUploadUrl: ownAlbum((album, _args, { community, origin }) => ({
      __typename: 'CreateAlbumPhotoUploadUrlSuccess',
      albumPhotoUploadUrl: `${origin}${community.uploads.open(photo => community.albums.addPhoto(album, photo))}`,
    })),
    deleteAlbumPhoto(_, { albumPhotoId }: { albumPhotoId: string }, { community, viewer }) {
      // Searches albums only, so a profile photo can't be deleted here.
      const photo = community.albums.photosOf(viewer).find(({ id }) => id === albumPhotoId);
      if (!photo) return internalError;
      community.albums.removePhotos(viewer, [photo]);
      return { __typename: 'DeleteAlbumPhotoSuccess', albumPhotoId };
    },
    changeAlbumPhotoDescription: anyPhoto((photo, { description }: { description: string }, { viewer }) => {
      if (photo.owner !== viewer) return notFoundError;
      photo.description = description;
      return { __typename: 'ChangeAlbumPhotoDescriptionSuccess', description: describe(photo) };
    }),
    commentAlbumPhoto: anyPhoto((photo, { text }: { text: string }, context) => sendComment(photo, text, context)),
    deleteAlbumPhotoComment(_, args: { albumPhotoId: string; albumPhotoCommentId: string }, { community, viewer }) {
      const photo = community.albums.findPhoto(args.albumPhotoId);
      const comment = photo?.comments.find(({ id }) => id === args.albumPhotoCommentId);
      // A comment can be deleted by its sender and by the photo's owner.
      if (!photo || !comment || (comment.sender !== viewer && photo.owner !== viewer)) return internalError;
      community.albums.removeComment(photo, comment);
      return { __typename: 'DeleteAlbumPhotoCommentSuccess', albumPhotoCommentId: comment.id };
    },
  },
  User: {
    albumPhotosUrl: (member: Member, _args, { community, origin }) =>
      community.albums.photosOf(member).length > 0 ? `${origin}/albums/${member.id}` : null,
    // The limit may be null, and slice would take null as 0 and return nothing. Undefined returns
    // all photos.
    albumPhotos: (member: Member, { limit }: { limit?: number }, { community }) =>
      community.albums.photosOf(member).slice(0, limit ?? undefined),
    albums: (member: Member, _args, { community }) => community.albums.of(member),
    albumProfilePhoto: (member: Member, _args, { community }) => community.albums.profilePhoto(member),
  },
  Album: {
    isOwner: ({ owner }: Album, _args, { viewer }) => owner === viewer,
    albumPhotos: ({ photos }: Album) => photos,
  },
  AlbumPhoto: {
    thumbnailUrl: ({ id }: AlbumPhoto, _args, { origin }) => `${origin}/photos/${id}?thumbnail`,
    photoUrl: ({ id }: AlbumPhoto, _args, { origin }) => `${origin}/photos/${id}`,
    administrationUrl: ({ id }: AlbumPhoto, _args, { origin, viewer }) =>
      viewer.isMurvelsTeamMember ? `${origin}/photo-desk?photo=${id}` : null,
    description: describe,
    isOwner: ({ owner }: AlbumPhoto, _args, { viewer }) => owner === viewer,
  },
};
