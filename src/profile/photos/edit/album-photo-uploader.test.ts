/*
 * Runs the uploader against a test client and a mocked post to the photo server. The tests check
 * three records: the names of the sent files, the texts of the snackbars and the number of reloads
 * after an upload. Most of them change an answer of the connection or the post first, then upload
 * to album "7" and compare these records.
 */
import { expect, test, vi } from 'vitest';
import { createAlbumPhotoUploadUrl, getAlbumInfoForProfile } from '#connection/operations/albums.ts';
import { postUpload } from '#shared/post-upload.ts';
import { startTestClient } from '#testing/test-client.ts';
import { $AlbumPhotoUploadService } from '../../service-ids.ts';
import { AlbumPhotoUploadService } from '../upload/album-photo-upload-service.ts';
import { AlbumPhotoUploader } from './album-photo-uploader.ts';

// Vitest moves this call above the imports, so the uploader gets the mocked function as well.
vi.mock('#shared/post-upload.ts');

const MEGABYTE = 1024 * 1024;
/**
 * One byte is enough wherever the size doesn't matter.
 */
const photo = (name: string, type = 'image/jpeg', size = 1) => new File([new Uint8Array(size)], name, { type });

/**
 * The id must be the one the tests upload to. If the album isn't found, its photos count as not
 * loaded and nothing is uploaded.
 */
const albumWith = (albumPhotos: readonly { id: string }[]) => ({ albums: [{ id: '7', albumPhotos }] });

/** `answers` are the answers of the photo server, one for each uploaded photo. */
function startUploader(...answers: string[]) {
  const client = startTestClient();
  // The album is loaded before the first upload, so every test needs an answer here, even if it is
  // an empty album.
  client.connection.answer(getAlbumInfoForProfile, albumWith([]));
  const uploads = new AlbumPhotoUploadService();
  client.provide($AlbumPhotoUploadService, uploads);
  client.connection.answer(createAlbumPhotoUploadUrl, {
    __typename: 'CreateAlbumPhotoUploadUrlSuccess',
    albumPhotoUploadUrl: 'http://photos.test/upload',
  });
  const sent: string[] = [];
  // The answers are used up from the front. When none are left, the server says "OK", so tests
  // without arguments have uploads that succeed.
  vi.mocked(postUpload).mockImplementation(async (_address, form) => {
    sent.push((form.get('uploadFile') as File).name);
    return { ok: true, text: answers.shift() ?? 'OK' };
  });
  let reloads = 0;
  uploads.onUploadFinished.sub(() => reloads++);
  const uploader = client.make(AlbumPhotoUploader);
  return {
    ...client,
    uploads,
    uploader,
    sent,
    messages: () => client.snackbars.map(({ text }) => text),
    // A function, because the number would otherwise be copied while it is still 0.
    reloads: () => reloads,
  };
}

test('invalid files are named, and failed uploads can be repeated', async () => {
  const { uploader, uploads, sent, snackbars, messages, reloads } = startUploader('OK', 'FALSE');
  // Exactly 10 MB is accepted, and one byte more is refused.
  await uploader.upload('7', [
    photo('largest.png', 'image/png', 10 * MEGABYTE),
    photo('refused.jpg'),
    photo('too-large.jpg', 'image/jpeg', 10 * MEGABYTE + 1),
    photo('moving.gif', 'image/gif'),
  ]);
  expect(sent).toEqual(['largest.png', 'refused.jpg']);
  // The progress counts the two valid files, but the result counts all four: two were invalid and
  // one was refused by the server, which makes 3 of 4.
  expect(messages()).toEqual([
    expect.stringContaining('too-large.jpg ist zu groß'),
    expect.stringContaining('moving.gif hat ein falsches Dateiformat'),
    'Upload Bild 1 / 2',
    'Upload Bild 2 / 2',
    'Upload Bild 2 / 2',
    '3 / 4 Bilder fehlgeschlagen',
  ]);
  expect(uploads.uploadingPhotos).toEqual([]);
  expect(reloads()).toBe(1);
  expect(snackbars.at(-1)).toMatchObject({ type: 'albumPhotoUploadFail' });
});

// The last value is the expected number of posts, including the one whose answer is lost.
test.each([
  ['the photo has arrived', { arrives: true, isOffline: false }, 1],
  ['the photo has not arrived', { arrives: false, isOffline: false }, 2],
  ['the photo has arrived, but the album can only be loaded later', { arrives: true, isOffline: true }, 1],
])('after a lost answer, %s', async (_, { arrives, isOffline }, uploads) => {
  const { connection, uploader, sent, snackbars, messages, reloads } = startUploader();
  const albumPhotos = [{ id: '1' }];
  // Called again later to make the album loadable after a failure. The list is shared, so a photo
  // that has arrived by then is in it.
  const answerAlbums = () => connection.answer(getAlbumInfoForProfile, albumWith(albumPhotos));
  answerAlbums();
  // Replaces just the first post. A second one goes to the mock from the start function, which
  // records it and answers "OK".
  vi.mocked(postUpload).mockImplementationOnce(async () => {
    sent.push('lost.jpg');
    if (arrives) albumPhotos.push({ id: '2' });
    if (isOffline) connection.fail(getAlbumInfoForProfile);
    throw new Error('The upload has failed');
  });
  // The same File objects must be passed to both uploads, because unanswered photos are remembered
  // by object and not by name.
  const files = [photo('lost.jpg')];
  await uploader.upload('7', files);
  expect(reloads()).toBe(1);
  // The second attempt looks into the album first. If the photo hasn't arrived, there are 0 new
  // ones and it is posted again, which makes 2 posts. If it has arrived, 1 new photo is more than
  // the 0 found so far, and it stays at 1 post.
  if (!arrives || isOffline) {
    expect(messages().at(-1)).toBe('1 / 1 Bilder fehlgeschlagen');
    answerAlbums();
    await uploader.upload('7', files);
  }
  expect(snackbars.at(-1)).toMatchObject({ type: 'albumPhotoUploadSuccess' });
  expect(sent).toHaveLength(uploads);
});

test('no photo is uploaded if the album can’t be loaded before, and all can be uploaded later', async () => {
  const { connection, uploader, sent, messages } = startUploader();
  connection.fail(getAlbumInfoForProfile);
  const files = [photo('a.jpg'), photo('b.jpg')];
  await uploader.upload('7', files);
  // Both photos count as failed though neither was sent.
  expect([sent, messages().at(-1)]).toEqual([[], '2 / 2 Bilder fehlgeschlagen']);
  connection.answer(getAlbumInfoForProfile, albumWith([]));
  await uploader.upload('7', files);
  expect(sent).toEqual(['a.jpg', 'b.jpg']);
});

test('a cancelled upload ends after the current photo, and shows the uploaded ones', async () => {
  const { uploader, uploads, sent, snackbars, messages, reloads } = startUploader();
  const upload = uploader.upload('7', [photo('a.jpg'), photo('b.jpg'), photo('c.jpg')]);
  // The upload isn't awaited yet, so this presses the button of the first progress message while
  // the first photo is on its way.
  snackbars[0]?.button?.onPress?.();
  expect(uploads.uploadingPhotos).toHaveLength(1);
  await upload;
  expect(sent).toEqual(['a.jpg']);
  // The photos left out by cancelling aren't reported as failed.
  expect(messages()).toEqual(['Upload Bild 1 / 3']);
  expect(reloads()).toBe(1);
});

test('after a logout, the remaining photos are neither sent nor reported', async () => {
  const { connection, uploader, sent, messages } = startUploader('FALSE');
  const upload = uploader.upload('7', [photo('a.jpg'), photo('b.jpg')]);
  // Ends the connection during the first photo. Its answer is "FALSE", which would otherwise bring
  // a message about the failure.
  connection.dispose();
  await upload;
  expect(sent).toEqual(['a.jpg']);
  expect(messages()).toEqual(['Upload Bild 1 / 2']);
});

test('a member who is blocked from uploading photos sees until when', async () => {
  const { connection, uploader, sent, snackbars } = startUploader();
  // A date and time without an offset is read as local time, so the test doesn't depend on the
  // time zone of the machine.
  const blockedUntil = String(new Date('2024-06-12T18:30').getTime());
  connection.answer(createAlbumPhotoUploadUrl, { __typename: 'PhotoUploadBlockedError', blockedUntil });
  await uploader.upload('7', [photo('a.jpg'), photo('b.jpg')]);
  expect(sent).toEqual([]);
  // Two photos but one request: the block holds for the member, so the second photo isn't tried.
  expect(connection.callsOf(createAlbumPhotoUploadUrl)).toHaveLength(1);
  expect(snackbars.at(-1)?.subtext).toMatch(/bis zum 12\.06\.2024, 18:30 gesperrt/);
});
