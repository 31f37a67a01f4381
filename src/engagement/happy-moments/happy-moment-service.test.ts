import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { HappyMomentService } from './happy-moment-service.ts';

test('a long conversation is a happy moment once it is left; a logout drops it', () => {
  const open = observable.box<string | undefined>('c1');
  const logHappyMoment = vi.fn();
  let tell: (event: unknown) => void = () => {};
  const connection = {
    currentMv3Client: {
      subscribeToPrimaryData: (_operation: unknown, _variables: unknown, { next }: { next: typeof tell }) => {
        tell = next;
        return { dispose: () => {} };
      },
    },
  } as unknown as AuthenticatedClientService;
  const service = new HappyMomentService(connection, { getOpenConversationId: () => open.get() }, { logHappyMoment });
  const longTalk = (id: string) => tell({ __typename: 'LongConversationOccurred', conversation: { id } });
  const leaveFor = (id: string | undefined) => runInAction(() => open.set(id));

  longTalk('c1');
  longTalk('c1');
  tell({ __typename: 'DailyLoginUsed' });
  expect(logHappyMoment.mock.calls).toEqual([['DailyLoginUsed']]);
  leaveFor('c2');
  expect(logHappyMoment.mock.calls).toEqual([['DailyLoginUsed'], ['LongConversation']]);
  longTalk('c1');
  expect(logHappyMoment).toHaveBeenCalledTimes(3);

  longTalk('c2');
  service.dispose();
  leaveFor(undefined);
  expect(logHappyMoment).toHaveBeenCalledTimes(3);
});
