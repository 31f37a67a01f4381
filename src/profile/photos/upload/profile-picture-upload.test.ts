import { afterEach, expect, test, vi } from 'vitest';
import { postUpload } from '#shared/post-upload.ts';
import { type UploadOwner, uploadProfilePicture } from './profile-picture-upload.ts';

const photoServer = 'http://photos.test';
const nick = 'Papa Bär';
const picture = new File(['…'], 'ich.jpg', { type: 'image/jpeg' });

vi.mock('#shared/post-upload.ts');
afterEach(() => {
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

test.each<[who: string, pass: UploadOwner['pass'], address: string, authorization: string | undefined]>([
  [
    'a member',
    { sessionToken: 'a+b' },
    'http://photos.test/photos-loginjwtuploadprofile.pl?n=Papa%20B%C3%A4r',
    'bearer a%2Bb',
  ],
  [
    'a new member without a session',
    { oneTimePassword: 'x&y' },
    'http://photos.test/photos-loginotpuploadprofile.pl?n=Papa%20B%C3%A4r&pwd=x%26y',
    undefined,
  ],
])('%s is authorized, and uploads the picture to the returned address', async (_who, pass, address, bearer) => {
  const fetch = vi.fn(async (_url: URL, _options: RequestInit) => new Response('http://photos.test/upload/7'));
  vi.stubGlobal('fetch', fetch);
  vi.mocked(postUpload).mockResolvedValue({ ok: true, text: 'any answer' });
  expect(await uploadProfilePicture(picture, { nick, photoServer, pass })).toBe('SUCCESS');
  const [url, { headers }] = fetch.mock.lastCall!;
  expect([url.href, headers]).toEqual([address, bearer && { Authorization: bearer }]);
  const [uploadAddress, form] = vi.mocked(postUpload).mock.lastCall!;
  expect(uploadAddress).toBe('http://photos.test/upload/7');
  expect([...form]).toEqual([
    ['submitElement', 'nojava'],
    ['uploadFile', expect.objectContaining({ name: 'ich.jpg' })],
  ]);
});

test('a refused upload returns the reason and sends no picture', async () => {
  vi.stubGlobal('fetch', async () => new Response('FALSE|Blocked until tomorrow'));
  const owner = { nick, photoServer, pass: { oneTimePassword: '1' } };
  expect(await uploadProfilePicture(picture, owner)).toBe('BLOCKED');
  expect(postUpload).not.toHaveBeenCalled();
});
