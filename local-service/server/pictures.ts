import { nickToPicturePath } from '#shared/nick-picture.ts';
import { entryOf } from '../community/entry-of.ts';
import type { Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { drawEmblem } from '../pictures/emblems.ts';
import { drawPortrait } from '../pictures/portrait.ts';
import { drawScene, type SceneFinish, type SceneName, sceneNames } from '../pictures/scenes.ts';
import { drawFace, drawObject } from '../pictures/smileys.ts';
import { drawStone, glow, goldenFrame, patternTile, silhouette } from '../pictures/surroundings.ts';
import { faces, things } from '../seed/smileys.ts';
import { pathOf, type Visit } from './http.ts';
import type { Service } from './service.ts';

type Draw = (name: string) => string | undefined;

const giftBoxes: Record<string, 'gift' | 'openGift'> = { geschenk: 'gift', 'geschenk-offen': 'openGift' };

/** Generated pictures that don't belong to a member, by their paths. */
const drawings: readonly (readonly [path: RegExp, draw: Draw])[] = [
  [
    /\/smileys\/(.+)\.svg$/,
    name => {
      const object = entryOf(things, name) ?? entryOf(giftBoxes, name);
      const face = entryOf(faces, name);
      return object ? drawObject(object) : face && drawFace(face);
    },
  ],
  [/\/scenes\/(.+)\.svg$/, name => drawNamedScene(name)],
  [/\/emblems\/(.+)\.svg$/, drawEmblem],
  [/\/frames\/plus\.svg$/, () => goldenFrame],
  [/\/pics\/glow\.svg$/, () => glow],
  [/\/loyalty-system\/(.+)-icon\.svg$/, drawStone],
  [/\/pattern-bg(-dark)?\.jpg$/, dark => patternTile(Boolean(dark))],
];

/**
 * Returns a scene by its name. In "campfire-12", the number selects one of many variants. A third part adds a filter.
 */
function drawNamedScene(name: string): string | undefined {
  const [scene, seed = '', finish] = name.split('-');
  return sceneNames.includes(scene as SceneName)
    ? drawScene(scene as SceneName, seed, finish as SceneFinish)
    : undefined;
}

export function sendDrawing({ response, url }: Visit) {
  const path = pathOf(url);
  for (const [pattern, draw] of drawings) {
    const match = pattern.exec(path);
    const drawn = match && draw(match[1] ?? '');
    if (drawn) return sendPicture(response, drawn);
  }
  response.writeHead(404).end();
}

/**
 * Sends a profile picture, for example `…/ann/anna-pro0lsq0p.img`. The size in the URL is ignored, because the
 * generated pictures are vector graphics.
 */
export function sendProfilePicture({ response, url }: Visit, { community }: Service) {
  const path = /\/([^/]+)-pro0[a-z]*0p\.img$/.exec(url.pathname)?.[1];
  const member = community.members.all.find(({ nick }) => nickToPicturePath(nick) === path);
  if (member?.picture) return sendPicture(response, member.picture.bytes, member.picture.type);
  sendPicture(response, member?.hasPicture ? drawMember(member) : silhouette);
}

/** Returns the generated picture of a member: usually a portrait, otherwise a scene. */
export function drawMember({ aliasNicks, gender, nick }: Member): string {
  const firstNick = aliasNicks[0] ?? nick; // a new nick doesn't change the picture
  const random = new Random(`picture ${firstNick}`);
  const showsFace = random.chance(0.8) || firstNick === 'Anna' || firstNick === 'Ben';
  return showsFace ? drawPortrait(firstNick, gender) : drawScene(random.pick(sceneNames), firstNick, 'square');
}

export function sendPicture(response: Visit['response'], picture: string | Uint8Array, type = 'image/svg+xml'): void {
  response.writeHead(200, { 'content-type': type, 'cache-control': 'public, max-age=86400' }).end(picture);
}
