/*
 * Takes one service through a failed first load, a repeated load, pushed events and a
 * reconnection. The steps build on each other, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { allSmileyIds, recentSmileys, smileyboxChanged } from '#connection/operations/smileybox.ts';
import { startTestClient } from '#testing/test-client.ts';
import { SmileyboxService } from './smileybox-service.ts';

/**
 * More than the limit of ten, so that the counts show whether the recent list was cut.
 */
const many = Array.from({ length: 15 }, (_, index) => ({ id: String(index) }));

test('loads both lists independently, updates them after events and outages, and keeps ten recent smileys', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { connection, make, pass } = startTestClient();
  connection.fail(allSmileyIds);
  connection.answer(recentSmileys, many);
  const service = make(SmileyboxService);
  const countSmileys = () => [service.allSmileyIds.length, service.recentSmileyIds.length];
  expect(service.isLoading).toBe(true);
  await pass(0);
  expect([service.isLoading, ...countSmileys()]).toEqual([false, 0, 10]);

  // The failed query left an empty list, so the call below does repeat the queries.
  connection.answer(allSmileyIds, many);
  service.loadAgainIfEmpty();
  await pass(0);
  expect(countSmileys()).toEqual([15, 10]);

  await connection.push(smileyboxChanged, { listType: 'AllUsable', smileys: many.slice(1) });
  await connection.push(smileyboxChanged, { listType: 'RecentlyUsed', smileys: [{ id: 'new' }, ...many] });
  expect([...countSmileys(), service.recentSmileyIds[0]]).toEqual([14, 10, 'new']);

  // No event announces the sixteenth smiley. It can only arrive because reconnecting runs the
  // query again.
  connection.answer(allSmileyIds, [...many, { id: 'bought meanwhile' }]);
  await connection.reconnect();
  expect(countSmileys()).toEqual([16, 10]);
});
