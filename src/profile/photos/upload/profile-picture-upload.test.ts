import { afterEach, expect, test, vi } from 'vitest';
import { type UploadOwner, uploadProfilePicture } from './profile-picture-upload.ts';

const photoServer = 'http://photos.test';
const nick = 'Papa Bär';
const picture = new File(['…'], 'ich.jpg', { type: 'image/jpeg' });

afterEach(() => vi.unstubAllGlobals());

test.each<[who: string, pass: UploadOwner['pass'], address: string, authorization: string | undefined]>([
  [
    'a member',
    { sessionToken: 'a+b' },
    'http://photos.test/photos-loginjwtuploadprofile.pl?n=Papa%20B%C3%A4r',
    'bearer a%2Bb',
  ],
  [
    'who isn’t logged in yet',
    { oneTimePassword: 'x&y' },
    'http://photos.test/photos-loginotpuploadprofile.pl?n=Papa%20B%C3%A4r&pwd=x%26y',
    undefined,
  ],
])('%s proves who they are, and hands the picture in where they are told to', async (_who, pass, address, bearer) => {
  const calls: [address: string, options: RequestInit][] = [];
  vi.stubGlobal('fetch', async (url: URL | string, options: RequestInit) => {
    calls.push([String(url), options]);
    return new Response(calls.length === 1 ? 'http://photos.test/upload/7' : 'whatever');
  });
  expect(await uploadProfilePicture(picture, { nick, photoServer, pass })).toBe('SUCCESS');
  const [request, upload] = calls;
  expect(request).toEqual([address, { headers: bearer && { Authorization: bearer } }]);
  expect(upload![0]).toBe('http://photos.test/upload/7');
  expect([...(upload![1].body as FormData)]).toEqual([
    ['submitElement', 'nojava'],
    ['uploadFile', expect.objectContaining({ name: 'ich.jpg' })],
  ]);
});

test('a refusal is told, and nothing is handed in', async () => {
  const fetch = vi.fn(async () => new Response('FALSE|Blocked until tomorrow'));
  vi.stubGlobal('fetch', fetch);
  const owner = { nick, photoServer, pass: { oneTimePassword: '1' } };
  expect(await uploadProfilePicture(picture, owner)).toBe('BLOCKED');
  expect(fetch).toHaveBeenCalledOnce();
});
