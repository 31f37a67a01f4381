import { expect, test, vi } from 'vitest';
import { createAlbumPhotoUploadUrl } from '#connection/operations/albums.ts';
import { postUpload } from '#shared/post-upload.ts';
import { startTestClient } from '#testing/test-client.ts';
import { $AlbumPhotoUploadService } from '../../service-ids.ts';
import { AlbumPhotoUploadService } from '../upload/album-photo-upload-service.ts';
import { AlbumPhotoUploader } from './album-photo-uploader.ts';

vi.mock('#shared/post-upload.ts');

const MEGABYTE = 1024 * 1024;
const photo = (name: string, type = 'image/jpeg', size = 1) => new File([new Uint8Array(size)], name, { type });

/** Answers of the photo server, one for each photo that is handed in. */
function startUploader(...answers: string[]) {
  const client = startTestClient();
  const uploads = new AlbumPhotoUploadService();
  client.provide($AlbumPhotoUploadService, uploads);
  client.connection.answer(createAlbumPhotoUploadUrl, {
    __typename: 'CreateAlbumPhotoUploadUrlSuccess',
    albumPhotoUploadUrl: 'http://photos.test/upload',
  });
  const sent: string[] = [];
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
    told: () => client.snackbars.map(({ text }) => text),
    reloads: () => reloads,
  };
}

test('files that are no photos are named, and what has failed can be tried again', async () => {
  const { uploader, uploads, sent, snackbars, told, reloads } = startUploader('OK', 'FALSE');
  await uploader.upload('7', [
    photo('largest.png', 'image/png', 10 * MEGABYTE),
    photo('refused.jpg'),
    photo('too-large.jpg', 'image/jpeg', 10 * MEGABYTE + 1),
    photo('moving.gif', 'image/gif'),
  ]);
  expect(sent).toEqual(['largest.png', 'refused.jpg']);
  expect(told()).toEqual([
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

test('a cancelled upload ends after the photo under way, and shows what went through', async () => {
  const { uploader, uploads, sent, snackbars, told, reloads } = startUploader();
  const upload = uploader.upload('7', [photo('a.jpg'), photo('b.jpg'), photo('c.jpg')]);
  snackbars[0]?.button?.onPress?.();
  expect(uploads.uploadingPhotos).toHaveLength(1);
  await upload;
  expect(sent).toEqual(['a.jpg']);
  expect(told()).toEqual(['Upload Bild 1 / 3']);
  expect(reloads()).toBe(1);
});

test('after a logout, the rest is neither sent nor reported', async () => {
  const { connection, uploader, sent, told } = startUploader('FALSE');
  const upload = uploader.upload('7', [photo('a.jpg'), photo('b.jpg')]);
  connection.dispose();
  await upload;
  expect(sent).toEqual(['a.jpg']);
  expect(told()).toEqual(['Upload Bild 1 / 2']);
});

test('who may upload nothing is told until when', async () => {
  const { connection, uploader, sent, snackbars } = startUploader();
  const blockedUntil = String(new Date('2024-06-12T18:30').getTime());
  connection.answer(createAlbumPhotoUploadUrl, { __typename: 'PhotoUploadBlockedError', blockedUntil });
  await uploader.upload('7', [photo('a.jpg'), photo('b.jpg')]);
  expect(sent).toEqual([]);
  expect(connection.callsOf(createAlbumPhotoUploadUrl)).toHaveLength(1);
  expect(snackbars.at(-1)?.subtext).toMatch(/bis zum 12\.06\.2024, 18:30 gesperrt/);
});
