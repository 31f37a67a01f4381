import { afterEach, expect, it, vi } from 'vitest';
import { postForm } from './post-form.ts';

afterEach(() => vi.unstubAllGlobals());

it('sends texts as they are, lists as JSON, and asks for JSON whatever the caller says', async () => {
  const fetch = vi.fn(async (_address: string, _request: { body: URLSearchParams }) => Response.json({}));
  vi.stubGlobal('fetch', fetch);
  await postForm('/x.html', { nick: 'Anna & Jörg', list: ['a', 'b'], none: null, isAjax: false }, 'https://a.test');
  const [address, { body }] = fetch.mock.calls[0]!;
  expect(address).toBe('https://a.test/x.html');
  expect(Object.fromEntries(body)).toEqual({
    nick: 'Anna & Jörg',
    list: '["a","b"]',
    none: 'null',
    isAjax: 'true',
    resultAsJSON: 'true',
  });
});

it('returns the JSON answer of a failed request, and rejects an HTML page', async () => {
  vi.stubGlobal('fetch', async () => Response.json({ error: 'Nein' }, { status: 500 }));
  await expect(postForm('/x', {}, '')).resolves.toEqual({ error: 'Nein' });
  vi.stubGlobal('fetch', async () => new Response('<!doctype html>'));
  await expect(postForm('/x', {}, '')).rejects.toThrow();
});
