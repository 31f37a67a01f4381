import { createCipheriv, pbkdf2Sync } from 'node:crypto';
import type { Member } from '../community/member.ts';
import type { UploadedPhoto } from '../community/photos.ts';
import { drawScene } from '../pictures/scenes.ts';
import { readForm, sendJson, type Visit } from '../server/http.ts';
import { drawMember, sendPicture } from '../server/pictures.ts';
import type { Service } from '../server/service.ts';

/** Tells where a new profile picture can be handed in, or why it can't. */
export function openProfileUpload({ request, response, url }: Visit, { community }: Service) {
  const { members, passes, tokens, uploads } = community;
  const bearer = decodeURIComponent(request.headers.authorization ?? '').replace(/^bearer /i, '');
  const holder = members.withNick(url.searchParams.get('n') ?? '');
  const member =
    members.get(tokens.memberIdOf(bearer)) ??
    (holder && passes.get(holder) === url.searchParams.get('pwd') ? holder : undefined);
  const address = member && uploads.open(picture => setPicture(member, picture, community));
  response.writeHead(200, { 'content-type': 'text/plain' }).end(address ? `${url.origin}${address}` : 'FALSE|Blocked');
}

function setPicture(member: Member, picture: UploadedPhoto, community: Service['community']) {
  community.change(member, { picture, hasPicture: true, pictureVersion: member.pictureVersion + 1 });
  const channel = community.channels.whereIs(member);
  if (channel) community.channels.tell(channel, { __typename: 'ProfilePictureChanged', user: member });
}

export async function receivePhoto({ request, response, url }: Visit, { community }: Service): Promise<void> {
  const receive = community.uploads.take(url.pathname);
  const form = await readForm(request);
  const file = form.get('uploadFile') ?? form.get('image');
  if (!receive || !(file instanceof Blob)) return void response.writeHead(403).end();
  receive({
    type: file.type.startsWith('image/') ? file.type : 'image/jpeg',
    bytes: new Uint8Array(await file.arrayBuffer()),
  });
  response.writeHead(200, { 'content-type': 'text/html' }).end('OK');
}

/** Photos out of albums, messages and the photo game. */
export function sendPhoto({ response, url }: Visit, { community }: Service) {
  const id = url.pathname.replace('/photos/', '');
  const member = community.members.get(/^(?:picora|profile)-(\d+)$/.exec(id)?.[1]);
  if (member) return sendPicture(response, member.picture?.bytes ?? drawMember(member), member.picture?.type);
  const photo = community.photos.get(id);
  if (!photo) return void response.writeHead(404).end();
  if (!url.searchParams.has('snap')) {
    if ('bytes' in photo) return sendPicture(response, photo.bytes, photo.type);
    return sendPicture(response, drawScene(photo.scene, photo.seed, url.searchParams.has('thumbnail') ? 'square' : ''));
  }
  if (url.searchParams.has('checkOnly'))
    return void response.writeHead(200, { 'content-type': 'text/plain' }).end('OK|');
  const bytes = 'bytes' in photo ? photo.bytes : Buffer.from(drawScene(photo.scene, photo.seed));
  response
    .writeHead(200, { 'content-type': 'application/octet-stream' })
    .end(encipher(bytes, community.tokens.snapKeyFor(id)));
}

/** The key travels with the message, the picture doesn't show without it. */
function encipher(bytes: Uint8Array, key: string): Buffer {
  const derived = pbkdf2Sync(key, key, 128, 16, 'sha1');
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
