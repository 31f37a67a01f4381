/*
 * Builds one list of smileys that all members share, and keeps two lists of ids for each member:
 * the usable smileys and the recent ones. Ids are turned into smileys only when a query asks for
 * them. Whoever changes a member's list stores a new array and then pushes the complete list to
 * that member.
 */
import type { SmileyDetails, SmileyListType } from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import { compositions, faces, type Part, part, things } from '../seed/smileys.ts';
import type { Resolvers } from '../server/executable-schema.ts';

type Smiley = Omit<SmileyDetails, '__typename'>;

/**
 * The order matters, because the ids are derived from it: faces, then things, then compositions.
 */
const pictured: readonly (readonly [name: string, parts: readonly Part[]])[] = [
  ...[...Object.keys(faces), ...Object.keys(things)].map(name => [name, [part(name)]] as const),
  ...Object.entries(compositions),
];

/**
 * Ids count up from 101 by position, so an additional face shifts the ids of all things and
 * compositions. The image is JSON that contains the parts as a JSON string of their own.
 */
const smileys: readonly Smiley[] = [
  ...pictured.map(([name, parts], index) => ({
    id: String(101 + index),
    image: JSON.stringify({ smiley: { json: JSON.stringify(parts) } }),
    textRepresentation: `:${name}:`,
  })),
  // An old smiley whose picture is missing. Clients show its code instead.
  { id: '100', image: 'verloren', textRepresentation: ':knallfrosch:' },
];

/**
 * The keys include the colons, as in `:herz:`.
 */
export const smileyOfCode = new Map(smileys.map(smiley => [smiley.textRepresentation, smiley]));

const idsOf = (...names: string[]) => names.map(name => smileyOfCode.get(`:${name}:`)?.id ?? '');
const firstRecent = idsOf(
  ...[
    'freu',
    'zwinker',
    'tränenlachen',
    'kaffee',
    'knuddel',
    'herz',
    'staun',
    'winke',
    'torte',
    'cool',
    'heul',
    'prost',
  ],
);
const reactions = idsOf('herz', 'tränenlachen', 'staun', 'traurig', 'freu', 'rose');

/** The smileys that each member can use, and those used last. */
export class Smileybox {
  /**
   * Everyone starts with all smileys except 100, which only one nick gets.
   */
  readonly usable = new PerMember(({ nick }) =>
    smileys.map(({ id }) => id).filter(id => id !== '100' || nick === 'Gero'),
  );
  /**
   * All members start with the same array, so it must be replaced and never modified.
   */
  readonly recent = new PerMember(() => firstRecent);

  constructor(private readonly community: Community) {}

  get(id: string): Smiley | undefined {
    return smileys.find(smiley => smiley.id === id);
  }

  /** Moves the smileys of a sent message to the front of the recent ones. */
  noteUse(member: Member, text: string): void {
    // Codes without a smiley are dropped, such as `:30:` in "10:30:45".
    const used = (text.match(/:[^\s:]+:/g) ?? []).flatMap(code => smileyOfCode.get(code)?.id ?? []);
    if (used.length === 0) return;
    // The smiley typed last comes first, and the set drops older duplicates. If the list is a, b,
    // c and the text contains c and then d, the result is d, c, a, b.
    this.recent.set(member, [...new Set([...used.reverse(), ...this.recent.of(member)])]);
    this.announce(member, 'RecentlyUsed');
  }

  /**
   * Replaces the usable smileys instead of adding to them, so `ids` must be the complete list.
   */
  grant(member: Member, ids: string[]): void {
    this.usable.set(member, ids);
    this.announce(member, 'AllUsable');
  }

  list(member: Member, type: SmileyListType): string[] {
    return (type === 'RecentlyUsed' ? this.recent : this.usable).of(member);
  }

  /**
   * Reads the list back from the store, so it must be called after `set`.
   */
  private announce(member: Member, listType: SmileyListType): void {
    const event = {
      __typename: 'SmileyBoxListChanged',
      listType,
      smileys: this.list(member, listType).map(id => ({ id })),
    };
    this.community.pushes.send('smileyBoxEvent', event, member);
  }
}

export const smileyboxResolvers: Resolvers = {
  SmileyboxQuery: {
    smileyList(_, { type, limit }: { type: SmileyListType; limit?: number }, { community: { smileybox }, viewer }) {
      const list = smileybox.list(viewer, type).flatMap(id => smileybox.get(id) ?? []);
      // A limit of null must become undefined, because `slice(0, null)` would return an empty
      // list.
      return list.slice(0, limit ?? undefined);
    },
    smileyDetails(_, { id }: { id: string }, { community }) {
      const smiley = community.smileybox.get(id);
      if (!smiley) throw new Error(`There is no smiley ${id}`);
      return smiley;
    },
    reactionSmileys: (_, _args, { community }) => reactions.map(id => community.smileybox.get(id)),
  },
};
