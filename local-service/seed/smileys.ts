/*
 * Holds the smileys in three tables by how they are made: `faces` combines features of a face,
 * `things` points to a drawing, and `compositions` lines up pictures. The first two only describe
 * what to draw. A composition refers to pictures by name instead: `part` turns each name into a
 * URL and display instructions, so `umarmung` is the picture of `knuddel` followed by that of
 * `rotwerden`. The import brings in types only, so nothing of the drawing module is loaded at run
 * time, while the compiler still checks the entries against it.
 */
import type { Face, objects } from '../pictures/smileys.ts';

/** Smileys with a single picture. The name is both the code between the colons and the file name. */
export const faces: Record<string, Face> = {
  freu: { eyes: 'happy', mouth: 'grin', motion: 'bounce' },
  lachen: { eyes: 'happy', mouth: 'laugh' },
  lächeln: { eyes: 'dots', mouth: 'smile' },
  zwinker: { eyes: 'wink', mouth: 'smile' },
  tränenlachen: { eyes: 'happy', mouth: 'laugh', extra: 'joy', motion: 'wobble' },
  verliebt: { eyes: 'hearts', mouth: 'smile' },
  kuss: { eyes: 'closed', mouth: 'kiss', extra: 'heart' },
  rotwerden: { eyes: 'closed', mouth: 'small', extra: 'blush' },
  zunge: { eyes: 'wink', mouth: 'tongue' },
  ätsch: { eyes: 'happy', mouth: 'tongue', motion: 'wobble' },
  cool: { eyes: 'shades', mouth: 'smirk' },
  knuddel: { eyes: 'closed', mouth: 'smile', extra: 'hug' },
  party: { eyes: 'happy', mouth: 'laugh', extra: 'party', motion: 'bounce' },
  staun: { eyes: 'big', mouth: 'oh' },
  hä: { eyes: 'up', mouth: 'wave', extra: 'question' },
  grübel: { eyes: 'up', mouth: 'flat' },
  traurig: { eyes: 'worried', mouth: 'sad' },
  schnief: { eyes: 'worried', mouth: 'sad', extra: 'tear' },
  heul: { eyes: 'closed', mouth: 'oh', extra: 'streams' },
  schmoll: { eyes: 'angry', mouth: 'sad' },
  wütend: { eyes: 'angry', mouth: 'teeth', skin: 'red', motion: 'shake' },
  dampf: { eyes: 'angry', mouth: 'flat', skin: 'red', extra: 'steam' },
  müde: { eyes: 'closed', mouth: 'oh', extra: 'sleep' },
  schlaf: { eyes: 'closed', mouth: 'small', extra: 'sleep', skin: 'blue' },
  krank: { eyes: 'worried', mouth: 'wave', skin: 'green' },
  frier: { eyes: 'worried', mouth: 'teeth', skin: 'blue', motion: 'shake' },
  schwitz: { eyes: 'happy', mouth: 'wave', extra: 'sweat' },
  engel: { eyes: 'closed', mouth: 'smile', extra: 'halo' },
  teufel: { eyes: 'angry', mouth: 'grin', extra: 'horns', skin: 'purple' },
  könig: { eyes: 'dots', mouth: 'smirk', extra: 'crown' },
  koch: { eyes: 'happy', mouth: 'smile', extra: 'chef' },
  kapitän: { eyes: 'wink', mouth: 'smile', extra: 'cap' },
  pfeif: { eyes: 'up', mouth: 'kiss', extra: 'notes' },
  sing: { eyes: 'closed', mouth: 'oh', extra: 'notes', motion: 'wobble' },
  psst: { eyes: 'dots', mouth: 'zip' },
  sternchen: { eyes: 'stars', mouth: 'grin' },
  erledigt: { eyes: 'cross', mouth: 'tongue' },
  winke: { eyes: 'happy', mouth: 'smile', extra: 'hands' },
  detektiv: { eyes: 'dots', mouth: 'small', extra: 'magnifier' },
  naja: { eyes: 'dots', mouth: 'flat' },
  schlawiner: { eyes: 'wink', mouth: 'smirk' },
  bammel: { eyes: 'big', mouth: 'teeth', extra: 'sweat' },
  rosa: { eyes: 'happy', mouth: 'small', skin: 'pink', extra: 'blush' },
};

/**
 * Maps the German smiley name to the key of its drawing, so `kaffee` is drawn as `coffee`. The
 * type allows only keys that exist in `objects`, so renaming a drawing there breaks the build
 * here.
 */
export const things: Record<string, keyof typeof objects> = {
  herz: 'heart',
  rose: 'rose',
  kaffee: 'coffee',
  torte: 'cake',
  sonne: 'sun',
  mond: 'moon',
  klee: 'clover',
  prost: 'mug',
  musik: 'note',
  katze: 'cat',
  biene: 'bee',
};

type PseudoCss = Readonly<Record<string, string>>;
/**
 * One picture of a composition. Parts are kept in an array because their order matters.
 */
export interface Part {
  readonly url: string;
  /**
   * Set for `geschenk` alone, where it carries a slash command instead of the address of a page.
   */
  readonly linkUrl?: string;
  /**
   * Sizes and other drawing instructions. Numbers are written as strings too, as the type accepts
   * nothing else.
   */
  readonly pseudoCSS: PseudoCss;
}

/**
 * Names with umlauts must be encoded for the URL: `hä` becomes `smileys/h%C3%A4.svg`.
 */
const picture = (name: string) => `smileys/${encodeURIComponent(name)}.svg`;
const SIZE = '26';
/**
 * `more` is spread last and therefore wins over the default size: `herz` in `händchen` gets 12 by
 * 12 instead of 26 by 26. The name is not checked against the tables, so the compiler doesn't
 * notice a typo.
 */
export const part = (name: string, more: PseudoCss = {}): Part => ({
  url: picture(name),
  pseudoCSS: { pw: SIZE, ph: SIZE, ...more },
});

/** Smileys that consist of several pictures or need special drawing instructions. */
export const compositions: Record<string, readonly Part[]> = {
  umarmung: [part('knuddel', { w: '19' }), part('rotwerden', { w: '26' })],
  händchen: [
    part('lächeln', { w: '24' }),
    part('herz', { pw: '12', ph: '12', w: '10', mx: '-1' }),
    part('rosa', { w: '26' }),
  ],
  polonaise: ['party', 'freu', 'könig', 'sing', 'ätsch', 'tränenlachen'].map(name => part(name, { w: '22' })),
  riese: [part('freu', { scalew: '180', scaleh: '180', w: '47', h: '47' })],
  geschenk: [
    {
      ...part('geschenk', { clickurl: picture('geschenk-offen'), clickpw: '30', clickph: '30', clicktoggleonce: '1' }),
      linkUrl: '/geschenk auspacken',
    },
  ],
  kaffeeklatsch: [
    part('lachen', { w: '24' }),
    part('kaffee', { w: '22' }),
    part('torte', { w: '24' }),
    part('zunge', { w: '26' }),
  ],
};
