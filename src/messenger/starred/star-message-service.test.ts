/*
 * Checks that changes pushed during a request for the starred messages aren't overwritten by its
 * older answer.
 */
import { expect, test } from 'vitest';
import { messengerSubscription, starredMessages } from '#connection/operations/messenger.ts';
import { Deferred } from '#core/foundation/deferred.ts';
import { $StarMessageService } from '../service-ids.ts';
import { ben, startMessenger, textContent } from '../testing/start-messenger.ts';

/**
 * One value serves as id and timestamp, so the ids in the expected list also show the order in
 * time.
 */
const starredMessage = (id: string, starred = true) => ({
  conversation: { id: 'c', otherParticipants: [ben] },
  message: { id, timestamp: id, sender: ben, content: { ...textContent, starred } },
});

test('the list contains the changes made while it was loading', async () => {
  const { connection, get, pass } = startMessenger();
  // Holds the answer back until both changes have arrived.
  const answer = new Deferred<{ messages: ReturnType<typeof starredMessage>[] }>();
  connection.answer(starredMessages, () => answer.promise);
  const stars = get($StarMessageService);
  stars.load();
  for (const changed of [starredMessage('2', false), starredMessage('3')]) {
    await connection.push(messengerSubscription, {
      __typename: 'MessengerMessageStarredStateChanged',
      starredMessage: changed,
    });
  }
  // The answer still contains 2, which was unstarred meanwhile, and lacks 3, which was starred.
  // The list has to end up as 3 and 1.
  answer.resolve({ messages: [starredMessage('2'), starredMessage('1')] });
  await pass(0);
  expect(stars.starredMessages?.messages.map(({ message }) => message.id)).toEqual(['3', '1']);
});
