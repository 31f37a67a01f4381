import type {
  ChannelBackgroundMode,
  ChannelCategoryType,
  ChannelJoinMutationResponseError,
} from '#connection/schema.generated.ts';
import type { SceneName } from '../pictures/scenes.ts';

type Rgb = readonly [red: number, green: number, blue: number];

export interface ChannelPlan {
  readonly name: string;
  readonly category: ChannelCategoryType;
  readonly about: string;
  readonly scene: SceneName;
  readonly background: Rgb;
  readonly highlight: Rgb;
  /** How the background picture is placed. Covers the whole chat by default. */
  readonly backgroundMode?: ChannelBackgroundMode;
  /** True for old channels without a colour for private messages in the condensed layout. */
  readonly hasNoPrivateColor?: boolean;
  /** Number of online members in the channel. A list contains a number for each room. */
  readonly crowd: number | readonly number[];
  readonly keywords?: readonly string[];
  /** Nicks of the members who are in the channel after every start. */
  readonly regulars?: readonly string[];
  /** Nick of the member who owns the channel. */
  readonly owner?: string;
  readonly password?: string;
  readonly isAdult?: boolean;
  /** True if the channel is removed when the last member leaves. */
  readonly isTemporary?: boolean;
  /** The error that prevents members from joining. */
  readonly barrier?: Partial<ChannelJoinMutationResponseError> & Pick<ChannelJoinMutationResponseError, 'type'>;
  /** Shows the channel as a large card among the games. */
  readonly game?: {
    readonly about: string;
    readonly games: readonly SceneName[];
    readonly gameCount: number;
    readonly glows?: boolean;
  };
}

const night: Rgb = [24, 28, 54];
const plum: Rgb = [62, 40, 74];
const teal: Rgb = [18, 74, 82];
const sand: Rgb = [246, 236, 220];
const mint: Rgb = [222, 241, 230];
const rose: Rgb = [92, 28, 54];

/** Most towns have a channel of their own, which is usually empty. */
const towns = [
  ...['Aachen', 'Augsburg', 'Bamberg', 'Bautzen', 'Berlin', 'Bielefeld', 'Bonn', 'Braunschweig', 'Bremen', 'Chemnitz'],
  ...[
    'Cottbus',
    'Darmstadt',
    'Dessau',
    'Dresden',
    'Düsseldorf',
    'Emden',
    'Erfurt',
    'Erlangen',
    'Flensburg',
    'Frankfurt',
  ],
  ...[
    'Freiburg',
    'Fulda',
    'Gera',
    'Gießen',
    'Göttingen',
    'Graz',
    'Halle',
    'Hannover',
    'Heidelberg',
    'Heilbronn',
    'Hof',
  ],
  ...[
    'Ingolstadt',
    'Jena',
    'Karlsruhe',
    'Kassel',
    'Kiel',
    'Koblenz',
    'Köln',
    'Konstanz',
    'Linz',
    'Lübeck',
    'Magdeburg',
  ],
  ...[
    'Mainz',
    'Mannheim',
    'Marburg',
    'Nürnberg',
    'Oldenburg',
    'Osnabrück',
    'Passau',
    'Potsdam',
    'Regensburg',
    'Rostock',
  ],
  ...['Saarbrücken', 'Salzburg', 'Schwerin', 'Stuttgart', 'Trier', 'Ulm', 'Wien', 'Würzburg', 'Zürich'],
];

const townPlan = (name: string): ChannelPlan => ({
  name,
  category: 'LOCAL',
  about: `Wer wohnt in ${name}?`,
  scene: 'city',
  background: night,
  highlight: [112, 128, 214],
  crowd: 0,
});

export const channelPlans: readonly ChannelPlan[] = [
  {
    name: 'Lagerfeuer',
    category: 'THEME_TALK',
    about: 'Hinsetzen, wärmen, quatschen',
    scene: 'campfire',
    background: night,
    highlight: [214, 108, 52],
    crowd: 18,
    regulars: ['Unantastbar', 'Basti', 'Elbkind'],
    keywords: ['Plaudern', 'Reden'],
  },
  {
    name: 'Flirt',
    category: 'FLIRT',
    about: 'Herzklopfen erlaubt',
    scene: 'hearts',
    background: rose,
    highlight: [226, 78, 112],
    crowd: [12, 5],
    keywords: ['Liebe', 'Dating'],
  },
  {
    name: 'Quorvan',
    category: 'GAMES',
    about: 'Burgen, Drachen, dumme Sprüche',
    scene: 'castle',
    background: plum,
    highlight: [196, 92, 140],
    crowd: 11,
    keywords: ['Rollenspiel', 'Abenteuer'],
    game: {
      about: 'Zieht gemeinsam durch Quorvan und bringt den Drachen zum Lachen.',
      games: ['castle', 'forest', 'mountains'],
      gameCount: 3,
      glows: true,
    },
  },
  {
    name: 'Pellix',
    category: 'GAMES',
    about: 'Würfel, Karten, Rechthaberei',
    scene: 'dice',
    background: teal,
    highlight: [58, 168, 146],
    crowd: 10,
    keywords: ['Brettspiele', 'Würfel'],
    game: {
      about: 'Die größte Spielesammlung der Community: für Zwischendurch und für ganze Nächte.',
      games: ['dice', 'balloon', 'football', 'cake', 'guitar', 'cat'],
      gameCount: 14,
    },
  },
  {
    name: 'Trovania',
    category: 'GAMES',
    about: 'Eine Insel, viele Rätsel',
    scene: 'lighthouse',
    background: [20, 62, 92],
    highlight: [82, 158, 208],
    crowd: 5,
    keywords: ['Rätsel', 'Insel'],
    game: {
      about: 'Baut eure Insel auf, löst Rätsel und tauscht, was das Meer anspült.',
      games: ['lighthouse', 'sunset'],
      gameCount: 2,
    },
  },
  {
    name: 'Gralmoor',
    category: 'GAMES',
    about: 'Nebel, Moor und mutige Menschen',
    scene: 'forest',
    background: [26, 52, 44],
    highlight: [112, 168, 110],
    crowd: 4,
    keywords: ['Abenteuer', 'Grusel'],
    game: { about: 'Wer sich nachts ins Moor traut, wird belohnt. Meistens.', games: ['forest'], gameCount: 1 },
  },
  {
    name: 'Quizduell am Abend',
    category: 'GAMES',
    about: 'Quizzo fragt, ihr wisst',
    regulars: ['Quizzo'],
    scene: 'dice',
    background: plum,
    highlight: [168, 112, 214],
    crowd: 3,
    keywords: ['Quiz'],
  },
  {
    name: 'Leipzig',
    category: 'LOCAL',
    about: 'Vom Zentrum bis Connewitz',
    scene: 'city',
    background: night,
    highlight: [112, 128, 214],
    crowd: 4,
    keywords: ['Sachsen'],
  },
  {
    name: 'Hamburg',
    category: 'LOCAL',
    about: 'Moin aus dem Norden',
    scene: 'lighthouse',
    background: [22, 58, 84],
    highlight: [72, 148, 196],
    crowd: 3,
    keywords: ['Norden', 'Hafen'],
  },
  {
    name: 'München',
    category: 'LOCAL',
    about: 'Servus beinand',
    scene: 'mountains',
    background: mint,
    highlight: [64, 132, 108],
    crowd: 2,
    keywords: ['Bayern'],
  },
  {
    name: 'Ruhrpott',
    category: 'LOCAL',
    about: 'Hömma, komm rein',
    scene: 'city',
    background: [48, 44, 52],
    highlight: [206, 148, 64],
    crowd: 2,
    keywords: ['Dortmund', 'Essen', 'Bochum'],
  },
  {
    name: 'Kochstudio',
    category: 'MISC',
    about: 'Rezepte, Pannen und Nachschlag',
    scene: 'cake',
    background: sand,
    highlight: [196, 92, 64],
    crowd: 4,
    keywords: ['Kochen', 'Backen', 'Essen'],
  },
  {
    name: 'Tierfreunde',
    category: 'MISC',
    about: 'Fell, Federn und Fotos',
    scene: 'dog',
    background: mint,
    highlight: [76, 142, 92],
    crowd: 2,
    keywords: ['Hunde', 'Katzen'],
  },
  {
    name: 'Bücherwürmer',
    category: 'THEME_TALK',
    about: 'Noch ein Kapitel, dann schlafen',
    scene: 'coffee',
    background: sand,
    highlight: [140, 96, 66],
    crowd: 2,
    keywords: ['Lesen', 'Bücher'],
  },
  {
    name: 'Plattenkeller',
    category: 'MUSIC',
    about: 'Es knistert',
    scene: 'guitar',
    backgroundMode: 'TILED',
    background: plum,
    highlight: [214, 148, 72],
    crowd: 2,
    keywords: ['Rock', 'Vinyl'],
  },
  {
    name: 'Kurvenfans',
    category: 'SPORTS',
    about: 'Abseits ist, wenn wir es sagen',
    scene: 'football',
    backgroundMode: 'CENTERED',
    hasNoPrivateColor: true,
    background: [24, 66, 38],
    highlight: [104, 182, 92],
    crowd: 2,
    keywords: ['Fußball'],
  },
  {
    name: 'Ü30 Lounge',
    category: 'ABOVE_20',
    about: 'Für alle, die Kassetten kennen',
    scene: 'sunset',
    background: plum,
    highlight: [214, 124, 92],
    crowd: 3,
    barrier: { type: 'TOO_YOUNG', minAge: 30 },
  },
  {
    name: 'Nachtschwärmer',
    category: 'ABOVE_20',
    about: 'Wer schläft, verpasst was',
    scene: 'city',
    background: night,
    highlight: [132, 108, 214],
    crowd: 2,
  },
  {
    name: 'Samtvorhang',
    category: 'EROTIC',
    about: 'Nur für Erwachsene',
    scene: 'hearts',
    background: rose,
    highlight: [186, 48, 84],
    crowd: 2,
    isAdult: true,
  },
  {
    name: 'Annas Backstube',
    category: 'USER_CHANNEL',
    about: 'Hier riecht es immer nach Zimt',
    scene: 'cake',
    background: sand,
    highlight: [206, 112, 128],
    crowd: 1,
    owner: 'Anna',
  },
  {
    name: 'Geheimclub',
    category: 'USER_CHANNEL',
    about: 'Psst!',
    scene: 'castle',
    background: night,
    highlight: [148, 92, 196],
    crowd: 1,
    owner: 'Basti',
    password: 'sesam',
  },
  {
    name: 'Volles Haus',
    category: 'MISC',
    about: 'Bitte durchrutschen',
    scene: 'balloon',
    background: teal,
    highlight: [72, 168, 178],
    crowd: [1, 0],
    barrier: { type: 'FULL', maxUser: 1 },
  },
  {
    name: 'Stammtisch',
    category: 'MISC',
    about: 'Reserviert für treue Seelen',
    scene: 'coffee',
    background: [70, 46, 32],
    highlight: [198, 138, 76],
    crowd: 1,
    barrier: { type: 'STATUS_TOO_LOW', requiredStatusName: 'Vivoza' },
  },
  ...towns.map(townPlan),
];

export const categoryNames: Record<ChannelCategoryType, string> = {
  GAMES: 'Spiele',
  ABOVE_20: 'Über 20',
  FLIRT: 'Flirt',
  LOCAL: 'Lokalrunde',
  MUSIC: 'Musik',
  SPORTS: 'Sport',
  THEME_TALK: 'Thementalk',
  USER_CHANNEL: 'Nutzer',
  EROTIC: 'Ü18',
  MISC: 'Themen',
};
