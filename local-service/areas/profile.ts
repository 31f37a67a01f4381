/*
 * Lets members edit their profile entries and keeps track of who has visited a profile. A table
 * describes each entry: its type, the key under which its value travels and the member field that
 * stores it. The profileEditEntries query and the edit function both read this table, so they
 * agree on what exists. Edits are checked, then stored through community.change, and the mutations
 * return an error code or null. Visitors are kept per member, with an event to the visited member
 * for each visit noted.
 */
import type { ProfileEditField } from '#connection/schema.generated.ts';
import { chatText } from '../community/chat-text.ts';
import { YEAR } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import { towns } from '../seed/everyday-life.ts';
import type { Resolver, Resolvers } from '../server/executable-schema.ts';
import { NICK_SWITCH_COST } from './apps.ts';

/** The visitors of each member's profile. */
export class Visitors {
  /**
   * The starting list leaves out the member's own nick: Tobi, for example, begins with Anna as the
   * only visitor.
   */
  private readonly visitors = new PerMember<Member[]>(({ nick }) => {
    const nicks =
      nick === 'Anna'
        ? ['Sternengucker', 'Mirabelle', 'Nils', 'Olli', 'Lotte', 'Wellenreiter', 'Juno']
        : ['Anna', 'Tobi'];
    return nicks.filter(visitor => visitor !== nick).map(visitor => this.community.members.named(visitor));
  });

  constructor(private readonly community: Community) {}

  of(member: Member): Member[] {
    return this.visitors.of(member);
  }

  note(visitor: Member, visited: Member): void {
    if (visitor === visited) return;
    // A returning visitor moves to the front instead of appearing twice. The list is cut to the 50
    // latest, so the oldest drops off when a new one arrives at a full list.
    this.visitors.set(visited, [visitor, ...this.of(visited).filter(other => other !== visitor)].slice(0, 50));
    this.community.pushes.send('profileVisitorsEvent', { __typename: 'ProfileVisitorAdded', visitor }, visited);
  }

  /** Only premium members see the names and pictures of their visitors. */
  visibilityFor({ hasMurvelsPlus, nick }: Member): string {
    // Anna sees her visitors even without premium.
    return hasMurvelsPlus || nick === 'Anna' ? 'VISIBLE' : 'NOT_VISIBLE';
  }

  tellVisibility(member: Member): void {
    const visibilityStatus = this.visibilityFor(member);
    const event = { __typename: 'ProfileVisitorsVisibilityStatusChanged', visibilityStatus };
    this.community.pushes.send('profileVisitorsEvent', event, member);
  }
}

interface Entry {
  readonly type: string;
  /**
   * The key that holds the value in the query's answer, such as dateValue.
   */
  readonly value: string;
  /** The field of the member's record that stores the entry. */
  readonly field: keyof Member;
  /**
   * Set for free text only. In edit, a free text entry without it would allow no characters at
   * all.
   */
  readonly longest?: number;
  /**
   * Extra fields for the client. They are a function of the time because the date limits move with
   * the clock.
   */
  readonly more?: (now: number) => object;
}

const freeText = (
  field: keyof Member,
  freeTextMaxLength: number,
  freeTextMultiLineAllowed = false,
  freeTextPattern?: string,
): Entry => ({
  type: 'FreeText',
  value: 'freeTextValue',
  field,
  longest: freeTextMaxLength,
  more: () => ({ freeTextPattern, freeTextMinLength: 0, freeTextMaxLength, freeTextMultiLineAllowed }),
});
const list = (field: keyof Member): Entry => ({ type: 'StringList', value: 'stringListValue', field });

/** The profile entries that members can edit. */
const entries: Partial<Record<ProfileEditField, Entry>> = {
  README: freeText('readMe', 500, true),
  NAME: freeText('name', 40),
  DATE_OF_BIRTH: {
    type: 'Date',
    value: 'dateValue',
    field: 'dateOfBirth',
    // The selectable range runs from 100 years ago to 14 years ago, worked out anew for each
    // query.
    more: now => ({ dateMinValue: String(now - 100 * YEAR), dateMaxValue: String(now - 14 * YEAR) }),
  },
  RELATIONSHIP_STATUS: { type: 'RelationshipStatus', value: 'relationshipStatusValue', field: 'relationshipStatus' },
  SEXUAL_ORIENTATION: { type: 'SexualOrientation', value: 'sexualOrientationValue', field: 'sexualOrientation' },
  CHILDREN: { type: 'Children', value: 'childrenValue', field: 'children' },
  SMOKER: { type: 'Smoker', value: 'smokerValue', field: 'smoker' },
  COUNTRY_ENUM: { type: 'Country', value: 'countryValue', field: 'countryEnum' },
  ZIP_CODE: freeText('zipCode', 5, false, '^[0-9]{4,5}$'),
  LANGUAGES: list('languages'),
  EMAIL: freeText('email', 100),
  HOBBIES: list('hobbies'),
  MUSIC: list('music'),
  MOVIES: list('movies'),
  SERIES: list('series'),
  BOOKS: list('books'),
};

interface Edit {
  readonly field: ProfileEditField;
  readonly value: unknown;
}

/**
 * Returns an error code, or null once the value is stored. All the checks that can refuse an edit
 * come before the first write, so a refused edit leaves the member unchanged.
 */
function edit(member: Member, type: string, { field, value }: Edit, community: Community): string | null {
  const entry = entries[field];
  // A field missing from the table has no type and is refused here too, as is a field sent to the
  // mutation of another type. EMAIL is in the table so that it is listed, but it cannot be edited.
  if (entry?.type !== type || field === 'EMAIL') return 'NotEditable';
  if (type === 'FreeText' && String(value).length > (entry.longest ?? 0)) return 'TooLong';
  if (field === 'ZIP_CODE') {
    // The code must match a known town exactly. An empty value is accepted and clears the city
    // along with the code.
    const town = towns.find(([zipCode]) => zipCode === value);
    if (value && !town) return 'ZipNotFound';
    member.city = town?.[1] ?? null;
  }
  // The age is rounded down to full years, so 25.9 years gives 25. Like the city, it is set
  // directly on the member before change is called, so it is already in place at that point.
  if (field === 'DATE_OF_BIRTH') member.age = Math.floor((community.clock.now() - Number(value)) / YEAR);
  community.change(member, { [entry.field]: value });
  return null;
}

/**
 * Fixes the type for one mutation, so that edit can refuse fields of other types. The error is the
 * bare code, unlike the free text mutation, which wraps it.
 */
const editEntry =
  (type: string): Resolver =>
  (_, args: Edit, { community, viewer }) => ({ error: edit(viewer, type, args, community) });

export const profileResolvers: Resolvers = {
  UserQuery: {
    // The value is placed under the key its type requires. A missing value becomes an empty list
    // for StringList entries and null for the others.
    profileEditEntries: (_, _args, { community, viewer }) =>
      Object.entries(entries).map(([field, { type, value, field: kept, more }]) => ({
        __typename: `ProfileEditEntry${type}`,
        field,
        [value]: viewer[kept] ?? (type === 'StringList' ? [] : null),
        ...more?.(community.clock.now()),
      })),
    profileVisitors: (_, _args, { community: { visitors }, viewer }) => ({
      visitors: visitors.of(viewer),
      visibilityStatus: visitors.visibilityFor(viewer),
    }),
  },
  UserMutation: {
    notifyProfileVisited(_, { userId }: { userId: string }, { community, viewer }) {
      const visited = community.members.get(userId);
      if (visited) community.visitors.note(viewer, visited);
      return true;
    },
    activateProfileVisitorsFeature(_, _args, { community, viewer }) {
      community.visitors.tellVisibility(viewer);
      return { error: null };
    },
    editProfileEntryFreeText(_, args: Edit, { community, viewer }) {
      const details = edit(viewer, 'FreeText', args, community);
      // When edit returns null, errorResult is null as well, which means success. Otherwise the
      // code is passed on as the details.
      return { errorResult: details && { error: 'INVALID', details } };
    },
    editProfileEntryStringList: editEntry('StringList'),
    editProfileEntryDate: editEntry('Date'),
    editProfileEntryChildren: editEntry('Children'),
    editProfileEntrySmoker: editEntry('Smoker'),
    editProfileEntryCountry: editEntry('Country'),
    editProfileEntryRelationshipStatus: editEntry('RelationshipStatus'),
    editProfileEntrySexualOrientation: editEntry('SexualOrientation'),
    deleteProfileImage(_, _args, { community, viewer }) {
      // The version goes up on deletion as well, so the state without a picture has a different
      // number from the picture just removed.
      community.change(viewer, { hasPicture: false, picture: undefined, pictureVersion: viewer.pictureVersion + 1 });
      return { user: viewer };
    },
  },
  User: {
    // A missing or empty text is returned as it is and does not go through chatText.
    readMe: ({ readMe }: Member) => readMe && chatText(readMe),
    canSeeAdminInfo: (_: Member, _args, { viewer }) => viewer.isMurvelsTeamMember,
  },
  PaymentQuery: {
    nickSwitchMurvelCost: () => NICK_SWITCH_COST,
  },
};
