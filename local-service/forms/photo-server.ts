/*
 * Receives uploaded pictures and serves photos and album lists. An upload takes two requests: one
 * opens a URL and registers what to do with the picture, the other delivers the file to that
 * callback. Photos are looked up by the id in the path, drawn if there are no stored bytes, and
 * encrypted if they are snaps.
 */
import { createCipheriv, pbkdf2Sync } from 'node:crypto';
import { drawScene } from '../pictures/scenes.ts';
import { readForm, sendJson, type Visit } from '../server/http.ts';
import { drawMember, sendPicture } from '../server/pictures.ts';
import type { Service } from '../server/service.ts';

/** Returns the upload URL for a new profile picture, or an error. */
export function openProfileUpload({ request, response, url }: Visit, { community }: Service) {
  const { members, passes, tokens, uploads } = community;
  const bearer = decodeURIComponent(request.headers.authorization ?? '').replace(/^bearer /i, '');
  const named = members.withNick(url.searchParams.get('n') ?? '');
  // Either proof is enough: a bearer token that belongs to the named member, or the pass that the
  // registration handed out as photoauthtoken.
  const isHolder =
    named && (tokens.memberIdOf(bearer) === named.id || passes.get(named) === url.searchParams.get('pwd'));
  const member = isHolder ? named : undefined;
  const address =
    member &&
    uploads.open(picture => {
      // Runs when the picture arrives, so the version counts up from its value at that moment, for
      // example from 4 to 5.
      community.change(member, { picture, hasPicture: true, pictureVersion: member.pictureVersion + 1 });
    });
  // A refusal also has status 200; the client has to recognise it by the text.
  response.writeHead(200, { 'content-type': 'text/plain' }).end(address ? `${url.origin}${address}` : 'FALSE|Blocked');
}

export async function receivePhoto({ request, response, url }: Visit, { community }: Service): Promise<void> {
  // Taking the callback before reading the form uses the URL up even if the file turns out to be
  // missing, and a second request can't get it meanwhile.
  const receive = community.uploads.take(url.pathname);
  const form = await readForm(request);
  const file = form.get('uploadFile') ?? form.get('image');
  if (!receive || !(file instanceof Blob)) return void response.writeHead(403).end();
  receive({
    // SVG isn't accepted, because it may contain a script that would run as part of the client.
    type: /^image\/(png|gif|webp|avif)$/.test(file.type) ? file.type : 'image/jpeg',
    bytes: new Uint8Array(await file.arrayBuffer()),
  });
  response.writeHead(200, { 'content-type': 'text/html' }).end('OK');
}

/** Sends a photo from an album, a message or the photo game. */
export function sendPhoto({ response, url }: Visit, { community }: Service) {
  const id = url.pathname.replace('/photos/', '');
  // For profile-42 the pattern captures 42, the member's id. Other ids, and those of unknown
  // members, continue to the photo lookup.
  const member = community.members.get(/^(?:picora|profile)-(\d+)$/.exec(id)?.[1]);
  if (member) return sendPicture(response, member.picture?.bytes ?? drawMember(member), member.picture?.type);
  const photo = community.photos.get(id);
  if (!photo) return void response.writeHead(404).end();
  // Affects drawn scenes only. Stored bytes are sent in full even for a thumbnail.
  const finish = url.searchParams.has('thumbnail') ? 'square' : '';
  const [bytes, type] =
    'bytes' in photo ? [photo.bytes, photo.type] : [Buffer.from(drawScene(photo.scene, photo.seed, finish))];
  if (!photo.isSnap) return sendPicture(response, bytes, type);
  // With checkOnly, the client learns that the snap exists without receiving it.
  const answer = url.searchParams.has('checkOnly') ? 'OK|' : encipher(bytes, community.tokens.snapKeyFor(id));
  response.writeHead(200, { 'content-type': 'application/octet-stream' }).end(answer);
}

/** Encrypts a snap. The client receives the key with the message. */
function encipher(bytes: Uint8Array, key: string): Buffer {
  // Derives the 16 bytes that AES-128 needs, with the key serving as both password and salt. The
  // receiver must repeat this with the same 128 rounds.
  const derived = pbkdf2Sync(key, key, 128, 16, 'sha1');
  // The first 16 characters are the initialization vector, so a shorter key makes this call throw.
  const cipher = createCipheriv('aes-128-cbc', derived, key.slice(0, 16));
  return Buffer.concat([cipher.update(bytes), cipher.final()]);
}

export function sendAlbumList({ response, url }: Visit, { community }: Service): void {
  const owner = community.members.get(url.pathname.replace('/albums/', ''));
  const albums = owner ? community.albums.of(owner) : [];
  sendJson(response, {
    albums: albums.map(({ photos }) => ({
      photos: photos.map(({ id }) => ({ id, url: `${url.origin}/photos/${id}` })),
    })),
  });
}
