/*
 * Decides which photo albums a member has, as plans that name scenes instead of containing
 * pictures. Two nicks get fixed albums; for others, `albumPlansOf` draws titles and scenes from a
 * generator that is created with the nick.
 */
import type { Member } from '../community/member.ts';
import { Random } from '../community/random.ts';
import { type SceneName, sceneNames } from '../pictures/scenes.ts';

interface AlbumPlan {
  readonly title: string;
  readonly scenes: readonly SceneName[];
  /** The description and the comments belong to the first photo. */
  readonly description?: string;
  /**
   * Pairs of nick and text, in this order.
   */
  readonly comments?: readonly (readonly [nick: string, text: string])[];
}

const annas: readonly AlbumPlan[] = [
  {
    title: 'Wandern mit Elbkind',
    scenes: ['mountains', 'forest', 'sunset', 'meadow'],
    description: 'Oben! Elbkind hat die Brote vergessen.',
    comments: [
      ['Elbkind', 'Da hatten wir uns schon dreimal verlaufen :tränenlachen:'],
      ['Basti', 'Traumhaft! Nehmt ihr mich nächstes Mal mit?'],
      ['Nordlicht', 'So viel Berg, so wenig Meer. Trotzdem schön.'],
    ],
  },
  { title: 'Aus der Backstube', scenes: ['cake', 'coffee'], comments: [['Kaffeetante', 'Ich bin unterwegs! :torte:']] },
  { title: 'Dies und das', scenes: ['cat', 'balloon', 'city'] },
];

const titles = ['Urlaub', 'Mein Alltag', 'Lieblingsorte', 'Schnappschüsse', 'Sommer'];

/** An album that is long enough to scroll. */
const journey: AlbumPlan = {
  title: 'Einmal um die Welt',
  scenes: Array.from({ length: 60 }, (_, place) => sceneNames[place % sceneNames.length] as SceneName),
};

/**
 * The fixed nicks are checked first, so their albums don't depend on the flags below.
 */
export function albumPlansOf({ nick, isAppBot, isNewcomer }: Member): readonly AlbumPlan[] {
  if (nick === 'Anna') return annas;
  if (nick === 'Nordlicht') return [journey];
  const random = new Random(`albums ${nick}`);
  // App bots and newcomers get no albums; the chance is only drawn for the remaining members.
  if (isAppBot || isNewcomer || random.chance(0.4)) return [];
  // Asks for one or two titles, each with its own draw of scenes.
  return random
    .some(titles, random.between(1, 2))
    .map(title => ({ title, scenes: random.some(sceneNames, random.between(1, 5)) }));
}
