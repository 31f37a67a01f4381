import { expect, test, vi } from 'vitest';
import type { AppInstance } from '../bridge/app-instance.ts';
import { AppsWebviewModel } from './apps-webview-model.ts';
import type { UserAppGuard } from './user-app-guard.ts';

test("only messages from the app's own page in its own frame are accepted", () => {
  const page = new EventTarget();
  const client = new EventTarget();
  vi.stubGlobal('window', client);
  vi.stubGlobal('document', {});
  const handleMessageEvent = vi.fn();
  const appInstance = { origin: 'https://apps.test', handleMessageEvent } as unknown as AppInstance;
  const model = new AppsWebviewModel({ appInstance }, {} as UserAppGuard);
  const say = (data: string, source: unknown, origin: string) =>
    client.dispatchEvent(Object.assign(new Event('message'), { data, source, origin }));

  say('before the frame is there', null, 'https://apps.test');
  const detach = model.attach({ contentWindow: page } as unknown as HTMLIFrameElement);
  say('from another window', new EventTarget(), 'https://apps.test');
  say('from a page that the frame was led to', page, 'https://elsewhere.test');
  say('hello', page, 'https://apps.test');
  detach();
  model.dispose();
  say('too late', page, 'https://apps.test');
  expect(handleMessageEvent.mock.calls).toEqual([['hello']]);
});
