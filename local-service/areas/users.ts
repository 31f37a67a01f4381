/*
 * Looks up members and resolves those of their fields that depend on the viewer or on the origin
 * of the request. The lookups return the stored record itself, so private values are held back
 * field by field, with null for other viewers. Picture URLs are computed from the nick and the
 * picture version.
 */
import { nickToPicturePath, ProfilePictureSize } from '#shared/nick-picture.ts';
import type { Member } from '../community/member.ts';
import type { Resolver, Resolvers } from '../server/executable-schema.ts';

/** Returns a resolver for a field that only the member can see. */
const onlyForOneself =
  (field: keyof Member): Resolver =>
  (member: Member, _args, { viewer }) =>
    member === viewer ? member[field] : null;

/** Returns the URL of a profile picture. It contains a version, because browsers cache pictures. */
function pictureUrl({ nick, pictureVersion }: Member, origin: string, size: ProfilePictureSize, more = ''): string {
  const path = nickToPicturePath(nick);
  // The first three characters of the path serve as a folder: a path `basti` is found in `bas/`.
  // `more` follows the version in the query string, so it must start with "&".
  return `${origin}/profile-pictures/${path.slice(0, 3)}/${path}-pro0${size}0p.img?v=${pictureVersion}${more}`;
}

export const userResolvers: Resolvers = {
  UserQuery: {
    currentUser: (_, _args, { viewer }) => viewer,
    // Still finds deleted members, because deleting an account removes only the nick from the
    // index.
    user: (_, { id }: { id: string }, { community }) => community.members.get(id),
    userFromNick: (
      _,
      { nick, accountForNickSwitch }: { nick: string; accountForNickSwitch?: boolean },
      { community },
    ) => community.members.withNick(nick, accountForNickSwitch),
  },
  User: {
    /** The distance is only known if the viewer has entered a city. */
    distance: (member: Member, _args, { viewer }) => (viewer.city ? member.distance : null),
    /** Premium members have a golden frame. */
    profilePictureOverlays: ({ hasMurvelsPlus }: Member, _args, { origin }) =>
      hasMurvelsPlus ? [`${origin}/pics/frames/plus.svg`] : [],
    // Passes the member on as the parent of the `ProfilePicture` resolvers below.
    profilePicture: (member: Member) => member,
    email: onlyForOneself('email'),
    verifiedPhoneNumber: onlyForOneself('verifiedPhoneNumber'),
    murvelsPlusActiveUntil: onlyForOneself('murvelsPlusActiveUntil'),
    murvelsPlusBonusDaysActiveUntil: onlyForOneself('murvelsPlusBonusDaysActiveUntil'),
    // `member` is a new object made of the remaining fields here, so it has to be compared by id,
    // not by identity.
    evergreenData: ({ loyalty, nick, murvelAmount, ...member }: Member, _args, { viewer }) =>
      member.id === viewer.id ? JSON.stringify({ loyalty, user: { nick, murvelAmount } }) : null,
  },
  ProfilePicture: {
    exists: ({ hasPicture }: Member) => hasPicture,
    urlLargeSquare: (member: Member, _args, { origin }) => pictureUrl(member, origin, ProfilePictureSize.largeSquare),
    urlVeryLarge: (member: Member, _args, { origin }) => pictureUrl(member, origin, ProfilePictureSize.veryLarge),
    // The size is in CSS pixels and is converted to whole device pixels: 33 at a density of 1.5
    // gives 49.5, which becomes 50.
    urlCustomSizeSquare: (member: Member, { pixelDensity, size }: { pixelDensity: number; size: number }, { origin }) =>
      pictureUrl(member, origin, ProfilePictureSize.mediumSquare, `&size=${Math.round(size * pixelDensity)}`),
  },
};
