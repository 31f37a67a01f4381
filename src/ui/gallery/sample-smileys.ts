/*
 * Plays the server for the smiley box. At load, the SVG files are turned into smiley records,
 * which an Apollo link then hands out by operation name. The list of recent smileys is the one
 * thing that changes: noteSentText replaces it and announces the new list to the running
 * subscription, while later queries read the same variable.
 */
import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { of, Subject } from 'rxjs';
import { createGraphQlCache } from '#connection/client/graphql-cache.ts';
import { Mv3Client } from '#connection/client/mv3-client.ts';
import type { SmileyFragment } from '#connection/operations/fragments/messenger.generated.ts';

/**
 * Must equal the folder in both globs, which have to be literals. createSmiley cuts this prefix
 * off by its length.
 */
const folder = '../pictures/interactions/';
/**
 * `eager` yields the strings at once instead of loader functions, so the records can be built
 * while the module loads.
 */
const addresses = import.meta.glob<string>('../pictures/interactions/*.svg', {
  eager: true,
  import: 'default',
  query: '?no-inline',
});
/**
 * Uses the same pattern as above, so both maps have the same keys and one path finds the address
 * and the source.
 */
const sources = import.meta.glob<string>('../pictures/interactions/*.svg', {
  eager: true,
  import: 'default',
  query: '?raw',
});

/**
 * The SVG must have `width` directly followed by `height`, both whole numbers; otherwise the match
 * is null and loading the module throws. A file `wave.svg` would get the name `wave` and the text
 * `:wave:`. The parts are encoded twice, as `json` is itself a string inside the JSON of `image`.
 */
function createSmiley(path: string): SmileyFragment {
  const [, pw, ph] = /width="(\d+)" height="(\d+)"/.exec(sources[path]!)!;
  const parts = [{ url: new URL(addresses[path]!, location.href).href, pseudoCSS: { pw, ph } }];
  const name = path.slice(folder.length, -'.svg'.length);
  return {
    __typename: 'SmileyDetails',
    id: name,
    image: JSON.stringify({ smiley: { json: JSON.stringify(parts) } }),
    textRepresentation: `:${name}:`,
  };
}

const drawn = Object.keys(addresses).map(createSmiley);
/** More smileys than fit the screen, and one whose picture is missing. */
const all: readonly SmileyFragment[] = [
  ...[1, 2, 3, 4, 5].flatMap(round => drawn.map(smiley => ({ ...smiley, id: `${smiley.id} ${round}` }))),
  { __typename: 'SmileyDetails', id: 'lost', image: 'lost', textRepresentation: ':lost:' },
];
/**
 * Takes the entries at indexes 3 to 8, so at most six.
 */
let recent = all.slice(3, 9);

/**
 * A Subject doesn't replay, so an event reaches just those subscribed at that moment.
 */
const events = new Subject<ApolloLink.Result>();

const listOf = (smileys: readonly SmileyFragment[]) => ({ __typename: 'SmileyboxQuery', smileyList: smileys });

/**
 * These are functions so that RecentSmileys reads the current list with each query, not the one
 * from loading.
 */
const answers: Readonly<Record<string, (variables: Record<string, unknown>) => object>> = {
  AllSmileyIds: () => listOf(all),
  PreloadAllSmileys: () => listOf(all),
  RecentSmileys: () => listOf(recent),
  SmileyDetails: ({ id }) => ({ __typename: 'SmileyboxQuery', smileyDetails: all.find(smiley => smiley.id === id) }),
};

/**
 * Queries get one result and complete, whereas the subscription stays open. A new operation needs
 * an entry in `answers`, or the call throws.
 */
const link = new ApolloLink(({ operationName = '', variables }) =>
  operationName === 'SmileyboxChanged' ? events : of({ data: { smileybox: answers[operationName]!(variables) } }),
);

/** Answers the queries of the smiley box without a service. */
export const sampleClient = new Mv3Client(new ApolloClient({ link, cache: createGraphQlCache() }));

/** Moves the smileys of a sent message to the front of the recent ones, as the service does. */
export function noteSentText(text: string): void {
  // Looks at the first round only. The same text occurs in five rounds, so one sent smiley would
  // otherwise match five records.
  const used = all.slice(0, drawn.length).filter(({ textRepresentation }) => text.includes(textRepresentation));
  // A Set keeps the first occurrence, so [c] before [a, b, c] gives [c, a, b]. It compares by
  // identity, which works because both lists hold objects from `all`.
  recent = [...new Set([...used, ...recent])];
  const smileyBoxEvent = { __typename: 'SmileyBoxListChanged', listType: 'RecentlyUsed', smileys: recent };
  events.next({ data: { smileyBoxEvent } });
}
