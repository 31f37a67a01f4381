/*
 * Runs the voting service against a test connection, with the real routing and subscription
 * services and stubs for the shop, uploads and app loading. `startGame` sets the first status and
 * waits for it; the tests then change the prepared answers, trigger votes or events, and check the
 * state and the calls sent.
 */
import { expect, test, vi } from 'vitest';
import { getPicoraUser, picoraEvents, picoraStatus, picoraVote } from '#connection/operations/picora.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { $ProfilePictureUploadService } from '#profile/service-ids.ts';
import { $AppLoadingService } from '#shell/service-ids.ts';
import { startTestClient } from '../../testing/test-client.ts';
import { $PaymentModule } from '../premium/service-ids.ts';
import { PicoraRoutingService } from './picora-routing-service.ts';
import { PicoraSubscriptionService } from './picora-subscription-service.ts';
import { $PicoraRoutingService, $PicoraSubscriptionService } from './service-ids.ts';
import { VotingLoopService } from './voting-loop-service.ts';

const candidate = (id: string) => ({ id, imageUrl: `${id}.jpg` });
/**
 * Builds a status in which voting is possible: `turnOf('mia', ['lea'])` has mia as the candidate
 * and "lea.jpg" as the next picture.
 */
const turnOf = (id: string, next: readonly string[] = []) => ({
  currentCandidate: candidate(id),
  prefetchImageUrls: next.map(name => `${name}.jpg`),
  votingUnavailableReason: null,
  isPremium: false,
  enabled: true,
});

async function startGame(status: object) {
  const client = startTestClient();
  const { connection, make, pass, provide } = client;
  const routing = new PicoraRoutingService();
  const openOverviewModal = vi.fn();
  provide($PicoraRoutingService, routing);
  provide($PicoraSubscriptionService, make(PicoraSubscriptionService));
  provide($ProfilePictureUploadService, { onProfilePictureUploaded: new EventEmitter().asEvent() });
  provide($PaymentModule, { openOverviewModal });
  // While the app isn't ready, the voting service doesn't prefetch pictures, so the tests need no
  // image loading.
  provide($AppLoadingService, { isReady: false });
  // The answer must be set before the service is made, because its constructor starts the status
  // query.
  connection.answer(picoraStatus, status);
  const votes = make(VotingLoopService);
  await pass(0);
  return { ...client, routing, votes, openOverviewModal };
}

test('a vote can be taken back once, by premium members', async () => {
  const { connection, pass, votes, openOverviewModal } = await startGame(turnOf('mia', ['lea']));
  connection.answer(picoraVote, { newStatus: turnOf('lea', ['ida']) });
  expect(await votes.dislike()).toBe(true);
  // Without premium this opens the shop and leaves the previous candidate in place. The shop's
  // module is loaded asynchronously, hence the wait before the check.
  votes.undoVote();
  await pass(0);
  expect(openOverviewModal).toHaveBeenCalledOnce();
  expect(votes.currentCandidate?.id).toBe('lea');

  // Both answers must be ready before the event is pushed: it refetches the status, and the change
  // to premium then fetches mia again, this time with her user info.
  connection.answer(picoraStatus, { ...turnOf('lea', ['ida']), isPremium: true });
  connection.answer(getPicoraUser, { ...candidate('mia'), userInfo: { id: '7', nick: 'Mia' } });
  await connection.push(picoraEvents, { __typename: 'PicoraPremiumAcquired' });
  votes.undoVote();
  expect(votes.currentCandidate).toMatchObject({ id: 'mia', userInfo: { nick: 'Mia' } });
  // With mia restored, lea is next again, so her picture comes before "ida.jpg" from the status.
  expect(votes.prefetchedImageUrls).toEqual(['lea.jpg', 'ida.jpg']);
  // The first undo cleared the previous candidate, so a second one does nothing.
  votes.undoVote();
  expect(votes.currentCandidate?.id).toBe('mia');

  await votes.like();
  // The second vote goes to the restored mia, not to lea, who is the status's current candidate.
  expect(connection.callsOf(picoraVote)).toEqual([
    { id: 'mia', vote: 'NO' },
    { id: 'mia', vote: 'YES' },
  ]);
  expect([votes.currentCandidate?.id, votes.previousCandidate?.id]).toEqual(['lea', 'mia']);
});

test('a failed vote changes nothing, unless the service has counted it', async () => {
  const { connection, pass, votes, snackbars } = await startGame(turnOf('mia'));
  // The vote fails, but the status query still answers with mia, so the refetch after the error
  // changes nothing.
  connection.fail(picoraVote);
  expect(await votes.like()).toBe(false);
  expect([votes.currentCandidate?.id, votes.previousCandidate]).toEqual(['mia', undefined]);
  expect(snackbars).toMatchObject([{ type: 'genericError' }]);

  // Stands for a vote that was counted although its answer was lost: `like` still resolves to
  // false, and the refetched status moves on to lea.
  connection.answer(picoraStatus, turnOf('lea'));
  expect(await votes.like()).toBe(false);
  await pass(0);
  expect(votes.currentCandidate?.id).toBe('lea');
});

test('opening the game checks whether the daily limit is over', async () => {
  // A reached limit comes with a reason and no candidate; either would be enough for a refetch on
  // opening.
  const limit = { ...turnOf('mia'), currentCandidate: null, votingUnavailableReason: 'LIMIT_REACHED' };
  const { connection, pass, routing, votes } = await startGame(limit);
  connection.answer(picoraStatus, turnOf('lea'));
  routing.firePicoraOpened();
  await pass(0);
  expect([votes.voteUnavailableReason, votes.currentCandidate?.id]).toEqual([null, 'lea']);
  // Voting is possible again, so this opening sends no query. The two calls are the one at the
  // start and the one from the first opening.
  routing.firePicoraOpened();
  expect(connection.callsOf(picoraStatus)).toHaveLength(2);
});
