import { expect, test, vi } from 'vitest';
import { $Mv3Firebase } from '#core/service-ids.ts';
import { startTestClient } from '#testing/test-client.ts';
import { getCurrentUserNick, userMurvelUpdated } from '../operations/user-data.ts';
import { $UserService } from '../service-ids.ts';

test('reports every new balance, and logs earned Murvels even if an answer in between lacks the amount', async () => {
  const { connection, container } = startTestClient();
  connection.answer(getCurrentUserNick, { id: '1', nick: 'Anna', murvelAmount: 100 });
  const earned = vi.spyOn(container.getService($Mv3Firebase).analytics, 'logEarnVirtualCurrency');
  const users = container.getService($UserService);
  expect((await users.getCurrentUser()).nick).toBe('Anna');
  const told = vi.fn();
  users.addMurvelAmountChangedListener(told);

  for (const murvelAmount of [null, 120, 90]) await connection.push(userMurvelUpdated, { id: '1', murvelAmount });
  expect(told.mock.calls).toEqual([[120], [90]]);
  expect(earned.mock.calls).toEqual([[{ virtual_currency_name: 'Murvel', value: 20 }]]);
});
