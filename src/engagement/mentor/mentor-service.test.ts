/*
 * Runs the mentor service against a test client whose connection answers requests and pushes
 * events. Fakes stand in for the notification bar, the native shell, the apps and the messenger,
 * and record what the service asks of them. One test follows the status through a request, an
 * event and a reconnect; the other follows a newcomer from the event to the opened conversation.
 */
import { expect, test, vi } from 'vitest';
import { $AppService } from '#apps/service-ids.ts';
import { getMentorStatus, mentorEvents } from '#connection/operations/mentor.ts';
import { $MessengerNavigationService } from '#messenger/service-ids.ts';
import { $NativeWebViewService, $NotificationBarService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { MentorService } from './mentor-service.ts';

function startService({ isNative = false } = {}) {
  const client = startTestClient();
  const showNotification = vi.fn();
  const renderMenteeNotification = vi.fn();
  // Both fakes below write into this one list, so a test can check the order of the calls too.
  const opened: string[] = [];
  client.provide($NotificationBarService, { showNotification });
  client.provide($NativeWebViewService, { isEnabled: isNative, renderMenteeNotification });
  client.provide($AppService, { closeApp: id => opened.push(`closed ${id}`) });
  client.provide($MessengerNavigationService, {
    openConversation: id => void opened.push(`conversation ${id}`),
    openConversationByUserId: async id => void opened.push(`conversation with ${id}`),
  });
  return { ...client, showNotification, renderMenteeNotification, opened };
}

test('the status is updated by events, and requested again after an outage', async () => {
  const { connection, make, pass } = startService();
  connection.answer(getMentorStatus, { __typename: 'MentorStatusAvailable' });
  const service = make(MentorService);
  // The constructor starts the request without waiting for it; this lets the answer arrive.
  await pass(0);
  expect(service.mentorStatus?.__typename).toBe('MentorStatusAvailable');
  await connection.push(mentorEvents, {
    __typename: 'MentorStatusChanged',
    newStatus: { __typename: 'MentorStatusActive', mentorPoints: 3 },
  });
  expect(service.mentorStatus).toMatchObject({ mentorPoints: 3 });
  // Set before the reconnect, because the service asks again only then. Until that moment the
  // pushed status stays in place.
  connection.answer(getMentorStatus, { __typename: 'MentorStatusDisabled' });
  await connection.reconnect();
  expect(service.mentorStatus?.__typename).toBe('MentorStatusDisabled');
});

// A known conversation is opened by its own id; with null, the service falls back to the id of the
// user, here 7.
test.each([
  ['mia-and-anna', 'conversation mia-and-anna'],
  [null, 'conversation with 7'],
])(
  'the iOS app shows the notification of a new mentee, which opens their conversation (id: %s)',
  async (conversationId, expected) => {
    const { connection, make, showNotification, renderMenteeNotification, opened } = startService({ isNative: true });
    make(MentorService);
    const user = { id: '7', nick: 'Mia', gender: 'NONBINARY_SHE', conversationId } as const;
    await connection.push(mentorEvents, { __typename: 'PotentialMenteeAddedEvent', user });
    expect(showNotification).not.toHaveBeenCalled();
    const card = renderMenteeNotification.mock.calls[0]?.[0];
    expect(card).toMatchObject({ title: 'Neuer Mentee gefunden!', nick: 'Mia', gender: 'NonBinary' });
    // Must be awaited, because the handler loads the messenger and the apps before it opens
    // anything.
    await card.onPress();
    expect(opened).toEqual([expected, 'closed MenteeNotificationsApp']);
  },
);
