/*
 * Runs the GraphQL operations of the client directly against the schema, without an HTTP server.
 * The `.graphql` files are parsed once and split into fragments and operations; `requestOf` adds
 * variables and a viewer, and graphql's `execute` or `subscribe` does the rest. The first suite
 * checks that an operation is valid and answered without errors, the second which members hear of
 * a change. The tests share the variable `community`, which is replaced after each of them, while
 * the ids in the tables come from the first community.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import {
  type ExecutionResult,
  execute,
  Kind,
  NoUnusedFragmentsRule,
  type OperationDefinitionNode,
  parse,
  specifiedRules,
  subscribe,
  validate,
} from 'graphql';
import { afterEach, describe, expect, test } from 'vitest';
import { given } from './areas/answers.ts';
import { areas } from './areas/areas.ts';
import { Community } from './community/community.ts';
import { createExecutableSchema, type RequestContext } from './server/executable-schema.ts';

/**
 * The slash at the end matters, because the file names, which may include subfolders, are simply
 * appended to this path.
 */
const folder = fileURLToPath(new URL('../src/connection/operations/', import.meta.url));
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.graphql'));
const documents = files.map(file => parse(readFileSync(folder + file, 'utf8')));
const definitions = documents.flatMap(document => document.definitions);
const fragments = definitions.filter(definition => definition.kind === Kind.FRAGMENT_DEFINITION);
const operations = definitions.filter(definition => definition.kind === Kind.OPERATION_DEFINITION);

const schema = createExecutableSchema(areas);
/**
 * Reassigned after each test, so functions have to read this variable when they are called instead
 * of keeping the object.
 */
let community = new Community('secret');
afterEach(() => {
  community.dispose();
  // The ids are the same after every reset, and changes by the previous operation are gone.
  community = new Community('secret');
});

/**
 * These lookups run once, while the file loads. Later tests use other communities, so they may
 * rely on the ids from here, but not on the objects. Where `?.` finds nothing, the value is
 * undefined, and an operation that requires it fails with an error.
 */
const anna = community.members.named('Anna');
const basti = community.members.named('Basti');
const talk = community.conversations.between(anna, basti);
const message = talk.messages[0]?.id;
const [album] = community.albums.of(anna);
const photo = album?.photos[0]?.id;
const smiley = community.smileybox.list(anna, 'AllUsable')[0];
const channel = community.channels.named('Lagerfeuer');
const sessionInfo = {
  type: 'Mv3GraphQl',
  clientVersion: { major: 1, minor: 0, patch: 0 },
  deviceIdentifiers: ['test'],
};
const appEvent = { appId: 'pellix', eventKey: 'ready' };

/** Default values for variables with these names. */
const defaultValues: Record<string, unknown> = {
  albumId: album?.id,
  albumPhotoCommentId: photo && album?.photos[0]?.comments[0]?.id,
  albumPhotoId: photo,
  categoryId: 'games',
  channel: 'Lagerfeuer',
  channelId: channel?.id,
  checked: true,
  clientState: 'Active',
  conversationId: talk.id,
  enabled: true,
  filter: { type: 'Friends' },
  groupAmount: 9,
  groupId: channel?.group.id,
  id: basti.id,
  ids: [basti.id],
  instanceId: 'push',
  isPresent: true,
  limit: 10,
  messageCorrelationId: 'correlation',
  messageId: message,
  name: 'Lagerfeuer',
  newAlbumOrderIds: community.albums.of(anna).map(({ id }) => id),
  newDescription: 'Schön war es',
  nick: 'Basti',
  password: 'murvels',
  photoId: photo,
  pixelDensity: 2,
  position: 0,
  prefix: 'l',
  privacyType: 'FriendsOnly',
  productId: 'plus',
  recipients: [basti.id],
  searchText: 'Lagerfeuer',
  sessionInfo,
  shown: true,
  size: 60,
  smileyId: smiley,
  state: 'NotPaused',
  text: 'Hallo',
  title: 'Neues Album',
  userId: basti.id,
  username: 'Anna',
  visible: true,
  vote: 'YES',
};

/** Values for operations that need something other than the defaults. */
const specificValues: Record<string, Record<string, unknown>> = {
  ...Object.fromEntries(
    [
      'GetConversation',
      'GetConversationWithoutMessages',
      'ArchiveConversation',
      'DeleteConversation',
      'RestoreConversation',
      'MessengerSendMessage',
    ]
      .concat(
        'SendTyping',
        'SendStopTyping',
        'GetMessengerConversationVisibility',
        'MessengerMarkConversationAsUnread',
        'MessengerConversationReadState',
      )
      .map(name => [name, { id: talk.id }]),
  ),
  ChangeNicknameChangeOptions: { change: { specialGreeting: true } },
  EditAlbumTitle: { id: album?.id },
  EditChildrenEntry: { field: 'CHILDREN', value: 'TWO' },
  EditCountryEntry: { field: 'COUNTRY_ENUM', value: 'AUSTRIA' },
  EditDateEntry: { field: 'DATE_OF_BIRTH', value: '863740800000' },
  EditFreeTextEntry: { field: 'README', value: 'Hallo!' },
  EditRelationshipStatusEntry: { field: 'RELATIONSHIP_STATUS', value: 'TAKEN' },
  EditSexualOrientationEntry: { field: 'SEXUAL_ORIENTATION', value: 'BI' },
  EditSmokerEntry: { field: 'SMOKER', value: 'NO' },
  EditStringListEntry: { field: 'HOBBIES', value: ['Backen'] },
  MessengerMarkConversationsAsRead: { ids: [talk.id] },
  SendAppControlPlaneEvent: { event: appEvent },
  SendAppDataEvent: { event: appEvent },
  SendSlashCommand: { event: { command: '/helpcenter' } },
  SmileyDetails: { id: smiley },
  StarMessengerMessage: { id: message },
  UnStarMessengerMessage: { id: message },
  UpdateClientSettings: { settings: { macroBoxEnabled: false } },
  UpdateContactFilterSettings: {
    settings: given(community.settings.contactFilter.of(anna).settings),
  },
  UpdateFriendNotificationEnabledStatus: { status: { notifyBirthday: false } },
  UpdateTanSystemStatus: { status: { confirmNickSwitch: false } },
  UpdateWatchlistNotificationEnabledStatus: { status: { notifyBirthday: false } },
};

/**
 * Fills in the variables that the operation declares as non-null and leaves out nullable ones,
 * even if `specificValues` names them. A specific value wins over the default of the same name: a
 * required `$id` is the conversation of Anna and Basti in GetConversation, but Basti's id in an
 * operation without an entry of its own.
 */
function variablesOf({ name, variableDefinitions = [] }: OperationDefinitionNode) {
  const own = specificValues[name?.value ?? ''];
  const required = variableDefinitions
    .filter(({ type }) => type.kind === Kind.NON_NULL_TYPE)
    .map(({ variable }) => variable.name.value);
  return Object.fromEntries(required.map(variable => [variable, own?.[variable] ?? defaultValues[variable]]));
}

/** Returns the operation as the given member's client would send it. */
function requestOf(operation: OperationDefinitionNode, nick: string, variables = {}) {
  // As the document has just one operation, `execute` needs no operation name. The fragments must
  // come along, since graphql looks them up in the same document.
  const document = { kind: Kind.DOCUMENT, definitions: [operation, ...fragments] } as const;
  const contextValue: RequestContext = { community, viewer: community.members.named(nick), origin: 'http://localhost' };
  // The given variables win over the computed ones. Names that the operation doesn't declare are
  // ignored by graphql, which `listen` relies on.
  return { schema, document, contextValue, variableValues: { ...variablesOf(operation), ...variables } };
}

/** Every document contains all fragments, so unused ones are allowed. */
const rules = specifiedRules.filter(rule => rule !== NoUnusedFragmentsRule);

describe('the local service answers every operation of the contract', () => {
  test.each(operations.map(operation => [operation.name?.value, operation] as const))(
    '%s',
    async (_name, operation) => {
      const request = requestOf(operation, 'Anna');
      // `execute` doesn't validate by itself, so a field that the schema lacks would go unnoticed
      // without this step.
      expect(validate(schema, request.document, rules)).toEqual([]);
      if (operation.operation === 'subscription') {
        const events = await subscribe(request);
        // A failed subscription resolves to a result with `errors` instead of a stream, so it has
        // no `next`. No event is awaited here.
        expect(events).toHaveProperty('next');
        if ('return' in events) await events.return(undefined);
        return;
      }
      const { data, errors } = await execute(request);
      expect(errors).toBeUndefined();
      expect(data).toBeTruthy();
    },
  );
});

/**
 * Subscribes to everything as the given members. Returns a list to which each event is added, for example as "Anna
 * MessengerSubscription".
 */
async function listen(...nicks: string[]): Promise<string[]> {
  // The caller gets this very array while the loops below still add to it. It must therefore be
  // emptied in place, not replaced.
  const heard: string[] = [];
  for (const operation of operations.filter(({ operation }) => operation === 'subscription')) {
    for (const nick of nicks) {
      const { id } = community.members.named(nick);
      const events = await subscribe(requestOf(operation, nick, { id, userId: id, ids: [id] }));
      if ('errors' in events) throw new Error(`${operation.name?.value}: ${events.errors}`);
      // Not awaited, because the loop runs as long as the stream is open and would keep the next
      // subscription from starting.
      void (async () => {
        for await (const { errors } of events as AsyncIterable<ExecutionResult>) {
          // Errors take the place of the operation name, so that they show up in the comparison
          // with the expected list.
          heard.push(`${nick} ${errors ?? operation.name?.value}`);
        }
      })();
    }
  }
  return heard;
}

const messengerOf = (...nicks: string[]) => nicks.map(nick => `${nick} MessengerSubscription`);
const snap = community.conversations
  .between(anna, community.members.named('Nordlicht'))
  .messages.find(({ content }) => content.decryptionKey)?.id;
const stranger = community.members.named('Waldfee').id;

// The lists have one entry per event, so a repeated name is a count: DeletePhoto reaches Anna
// three times and Basti once. They must be in sorted order, because the test sorts what it has
// heard. An empty list means that none of the three listeners may hear anything.
test.each<[nick: string, name: string, variables: object, heard: string[]]>([
  ['Anna', 'MessengerSendMessage', {}, messengerOf('Anna', 'Basti')],
  ['Anna', 'ArchiveConversation', {}, messengerOf('Anna')],
  ['Anna', 'ForwardMessage', { messageId: snap }, []],
  ['Anna', 'DeletePhoto', {}, messengerOf('Anna', 'Anna', 'Anna', 'Basti')],
  ['Basti', 'SendMessage', {}, ['Basti ChannelEvents']],
  ['Anna', 'SendFriendRequest', { userId: stranger }, ['Anna FriendRequestEvents', 'Anna FriendStateChangedEvent']],
  ['Ben', 'NotifyProfileVisited', {}, ['Basti profileVisitorsEvents']],
  ['Anna', 'UpdateClientSettings', {}, ['Anna ClientSettingsSubscription']],
])('%s sends %s, which notifies the members concerned', async (nick, name, variables, expected) => {
  const heard = await listen('Anna', 'Basti', 'Ben');
  // Gives events that are already pending after subscribing a turn of the event loop to arrive.
  // They are then dropped, so that just those caused by the operation count.
  await new Promise(setImmediate);
  heard.length = 0;
  const operation = operations.find(each => each.name?.value === name);
  if (operation) await execute(requestOf(operation, nick, variables));
  await new Promise(setImmediate);
  expect(heard.sort()).toEqual(expected);
});
