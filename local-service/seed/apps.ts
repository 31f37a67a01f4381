/*
 * Describes the apps of the local service as plain data: what they show, how they are displayed
 * and which commands their buttons and cards trigger. `appCommands` leads from a slash command to
 * a key of `appPlans`, and `channelApps` from a channel to a list of such keys. Small helpers
 * build the signals; they are called while `appPlans` is being created and so have to be defined
 * above it. The keys are ordinary strings that the compiler doesn't compare, so renaming an app
 * means changing both tables and any command text that contains its key, such as `open:pellix`.
 */
import type { AppDisplay } from '#connection/schema.generated.ts';

/** A command that an app sends to the client or runs in its own page. `app-page.js` decides which. */
export interface AppSignal {
  /**
   * Decides which other fields matter: `setSize` comes with `width` and `height`, `setTitle` with
   * `title`, and `close` with nothing.
   */
  readonly command: string;
  /**
   * Accepts any further field without checking it. A misspelt field therefore compiles, and code
   * that reads one has to test its type first.
   */
  readonly [field: string]: unknown;
}

/** A tile with a picture that runs commands when it is pressed. */
export interface AppCard {
  /**
   * In `SmileyAuctionApp` the title and the picture path are both made from one name: `koch`
   * becomes `:koch:` and `smileys/koch.svg`. A name in that list thus needs a picture of the same
   * name.
   */
  readonly title: string;
  /**
   * Fixed text, even where it looks calculated. The prices in the auction come from the position
   * in the list: `könig` at place 0 costs (0 + 2) * 15 = 30, and `katze` at place 5 costs 105.
   */
  readonly text: string;
  /** Path in the folder of pictures. */
  readonly picture: string;
  /**
   * The signals carry fixed values and do not know what was pressed before. In the quests,
   * `atStart` announces 2 rewards, the first card then reports 1 and the second 0, so the numbers
   * follow the order of the cards. Whoever adds a finished quest has to adjust all of them.
   */
  readonly signals: readonly AppSignal[];
}

/**
 * One app, found by its key in `appPlans`. Only the title, the text and the display are required.
 * Options that are left out stay undefined, so the flags count as false and the lists may be
 * missing rather than empty.
 */
export interface AppPlan {
  /**
   * German text for the member, independent of the key: `quorvanDice` is shown as "Becher von
   * Basti".
   */
  readonly title: string;
  /**
   * May contain `{nick}`, as in `drachenjagd`. These are ordinary strings and not templates, so
   * the placeholder is still in the text when the plan is read. An app without text needs an empty
   * string, as `embers` has.
   */
  readonly text: string;
  /**
   * `__typename` selects the kind of display, and the kind decides which sizes belong to it:
   * pop-ups, sidebars and scaled apps have a width and a height, a header bar only a height, and a
   * channel background neither.
   */
  readonly display: AppDisplay;
  /** True if only team members can open the app. */
  readonly isForTeam?: boolean;
  /** True if the app was made by members. The client grants it fewer permissions. */
  readonly isUserApp?: boolean;
  /** Closes the app when the member leaves the channel. */
  readonly needsChannel?: boolean;
  /**
   * The order matters, because commands refer to the fields by position. `ChangePasswordApp` sends
   * "$all", so the old password comes first in the list and the new one second; exchanging the
   * fields would exchange their meaning for the receiver. `type` is given for passwords, phone
   * numbers and e-mail addresses and left out for ordinary text.
   */
  readonly fields?: readonly { readonly label: string; readonly type?: string }[];
  /**
   * In the data of a command, "$1" is replaced by the content of the first field, and "$all" by a list of all contents.
   */
  readonly buttons?: readonly { readonly label: string; readonly signals: readonly AppSignal[] }[];
  /**
   * Used by the three sidebar apps, next to their buttons. Cards have a picture and a text, while
   * buttons have just a label.
   */
  readonly cards?: readonly AppCard[];
  /** Shown instead of the text and the cards to members who have registered today. */
  readonly firstDayText?: string;
  /**
   * Signals for the start of the app, before anything is pressed. The overview of apps uses them
   * to announce the favourites and the quests to announce the number of open rewards, so that the
   * client has these values without a click.
   */
  readonly atStart?: readonly AppSignal[];
  /** The content for other screens of the view that contains the app. */
  readonly screens?: Readonly<Record<string, { readonly title: string; readonly text: string }>>;
}

/**
 * Creates the display of a pop-up, 420 by 520 unless other sizes are given. `popup(460, 560)`
 * makes the larger one for the shops. The object has to stand in parentheses, as the braces would
 * otherwise be read as the body of the function.
 */
const popup = (width = 420, height = 520): AppDisplay => ({ __typename: 'AppDisplayPopup', width, height });
/**
 * Builds a signal that carries an event for the client. The event travels as a JSON string and
 * repeats the key as its `type`: `toClient('CLAIMABLE_TASK_CHANGED', { count: 2 })` has the data
 * `{"type":"CLAIMABLE_TASK_CHANGED","count":2}`. The fields of `data` are placed beside `type`, so
 * an event with a nested payload has to pass its own `data` field, as the favourites do. A field
 * named `type` would replace the key, because it is spread last.
 */
const toClient = (key: string, data: object = {}): AppSignal => ({
  command: 'sendEventToClient',
  key,
  data: JSON.stringify({ type: key, ...data }),
});
/** The number is only stored in the page, so tests can detect a reload by a 0. */
const count = (unit: string): AppSignal => ({ command: 'count', text: unit });
/**
 * Leads to the detail view of one quest. The id is a string and appears again in `screens`: the
 * card "Rosenkavalier" opens '7', and its content is stored under `task 7`. Both have to be
 * changed together.
 */
const openTask = (taskId: string): AppSignal => ({ command: 'go', path: 'taskDetail', params: { taskId } });
/**
 * Takes the whole command as a member would type it, with the slash and the arguments, such as
 * `/go Quorvan`. The keys of `appCommands`, in contrast, have no slash.
 */
const run = (cmd: string): AppSignal => ({ command: 'executeSlashCommand', cmd });
/**
 * One object that many plans share, so changing it at runtime would change the button everywhere.
 * It contains both the event for the client and the command `close`. Buttons that finish with a
 * message, such as "Absenden" in `UserReport`, put the snackbar first and then use the `close`
 * command alone.
 */
const close = { label: 'Schließen', signals: [toClient('CLOSE_APP'), { command: 'close' }] };

/** Simulates a finished quest with a reward. `count` is the number of rewards that are left to collect. */
const claim = (bonusShopPointReward: number, count: number) => [
  toClient('REWARD_RECEIVED', { bonusShopPointReward }),
  toClient('CLAIMABLE_TASK_CHANGED', { count }),
];

/**
 * The complete list of favourites, sent when the overview of apps starts. The event carries the
 * whole list and not a single change, which is why the button "Favoriten leeren" sends the same
 * event with an empty array. `$SID` and `$COLOR` are not template expressions and leave this code
 * unchanged. The badge counts cover zero, a single digit and three digits. `openCommand` ends in a
 * key of `appPlans` for two entries, while `/trovania` goes by way of `appCommands`.
 */
const favorites = [
  {
    name: 'Pellix',
    sidebarIcon: 'emblems/dice.svg',
    badgeCount: 3,
    openCommand: '/apps sid~$SID:open:pellix',
  },
  { name: 'Trovania', sidebarIcon: 'emblems/lighthouse.svg', badgeCount: 0, openCommand: '/trovania' },
  {
    name: 'Drachenjagd',
    sidebarIcon: 'emblems/castle...recolor_$COLOR.svg',
    badgeCount: 120,
    openCommand: '/apps sid~$SID:open:drachenjagd',
  },
];

/** Simple replacements for the apps of the real service. Together they cover all commands that the client supports. */
export const appPlans: Readonly<Record<string, AppPlan>> = {
  globalAppOverview: {
    title: 'Apps und Spiele',
    text: 'Womit vertreibst du dir heute die Zeit?',
    display: { __typename: 'AppDisplaySidebar', width: 0, height: 0 },
    cards: [
      {
        title: 'Pellix',
        text: 'Würfel, Karten und Rechthaberei',
        picture: 'scenes/dice-app.svg',
        signals: [run('/apps sid~globalAppsOverview:open:pellix')],
      },
      {
        title: 'Trovania',
        text: 'Deine eigene Insel',
        picture: 'scenes/lighthouse-app.svg',
        signals: [run('/trovania')],
      },
      {
        title: 'Quorvan',
        text: 'Zum Channel der Drachen',
        picture: 'scenes/castle-app.svg',
        signals: [run('/go Quorvan')],
      },
      { title: 'Gralmoor', text: 'Nur für Mutige', picture: 'scenes/forest-app.svg', signals: [run('/go Gralmoor')] },
      {
        title: 'Drachenjagd',
        text: 'Solange du in einem Channel bist',
        picture: 'scenes/castle-dragon.svg',
        signals: [run('/apps sid~globalAppsOverview:open:drachenjagd')],
      },
    ],
    buttons: [
      { label: 'Favoriten leeren', signals: [toClient('FAVORITE_APPS_CHANGED', { data: { favoriteApps: [] } })] },
    ],
    atStart: [toClient('FAVORITE_APPS_CHANGED', { data: { favoriteApps: favorites } })],
  },
  EngagementSystemApp: {
    title: 'Quests',
    text: 'Zwei Aufgaben sind geschafft. Hol dir deine Sterne!',
    firstDayText: 'Deine erste Aufgabe: Schreib zehn Nachrichten. Drei Sterne warten auf dich.',
    display: { __typename: 'AppDisplaySidebar', width: 0, height: 0 },
    cards: [
      {
        title: 'Plaudertasche',
        text: '10 von 10 Nachrichten geschrieben: abholen',
        picture: 'smileys/freu.svg',
        signals: claim(3, 1),
      },
      {
        title: 'Entdeckerin',
        text: '1 von 1 neuen Channel besucht: abholen',
        picture: 'smileys/detektiv.svg',
        signals: claim(1, 0),
      },
      {
        title: 'Rosenkavalier',
        text: '1 von 3 Rosen verschenkt',
        picture: 'smileys/rose.svg',
        signals: [openTask('7')],
      },
    ],
    buttons: [
      {
        label: 'Mir gefallen die Quests!',
        signals: [
          toClient('FEEDBACK_SUBMITTED'),
          { command: 'presentDialog', text: 'Das freut uns. Morgen warten drei neue auf dich.' },
        ],
      },
    ],
    atStart: [toClient('CLAIMABLE_TASK_CHANGED', { count: 2 })],
    screens: {
      streaks: { title: 'Serien', text: 'Fünf Tage in Folge warst du da. Morgen gibt es einen Stern.' },
      bonus: { title: 'Bonus', text: 'Für deine Sterne bekommst du hier Smileys und Murvel.' },
      'task 7': { title: 'Rosenkavalier', text: 'Verschenke noch zwei Rosen. Wem, das weißt du selbst am besten.' },
    },
  },
  SmileyAuctionApp: {
    title: 'Smiley-Börse',
    text: 'Heute im Angebot:',
    display: { __typename: 'AppDisplaySidebar', width: 0, height: 0 },
    cards: ['könig', 'sternchen', 'kapitän', 'koch', 'biene', 'katze'].map((name, place) => ({
      title: `:${name}:`,
      text: `${(place + 2) * 15} Murvel`,
      picture: `smileys/${name}.svg`,
      signals: [toClient('SHOW_SNACKBAR', { snackbar: { props: { text: 'Dein Gebot ist notiert.' } } })],
    })),
    buttons: [close],
  },
  ChangePasswordApp: {
    title: 'Passwort ändern',
    text: 'Wähle ein neues Passwort.',
    display: popup(),
    fields: [
      { label: 'Altes Passwort', type: 'password' },
      { label: 'Neues Passwort', type: 'password' },
    ],
    buttons: [
      { label: 'Passwort ändern', signals: [{ command: 'sendEventToServer', key: 'changePassword', data: '$all' }] },
      { label: 'Mit Code bestätigen', signals: [toClient('changePasswordSuccess', { tanNeeded: true })] },
      close,
    ],
  },
  NickSwitchApp: {
    title: 'Nickname ändern',
    text: 'Ein neuer Name kostet 500 Murvel. Du wirst danach neu eingeloggt.',
    display: popup(),
    fields: [{ label: 'Neuer Nickname' }],
    buttons: [
      { label: 'Umbenennen', signals: [{ command: 'sendEventToServer', key: 'switchNick', data: '$1' }] },
      close,
    ],
  },
  NickHistoryApp: {
    title: 'Frühere Nicknames',
    text: 'Hier stehen die Namen, die es einmal gab.',
    display: popup(),
    buttons: [close],
  },
  CancelAbosApp: { title: 'Abos', text: 'Du hast kein laufendes Abo.', display: popup(), buttons: [close] },
  ChannelLimitSettingsApp: {
    title: 'Murvel-Zugriff',
    text: 'In diesem Channel darfst du täglich 500 Murvel ausgeben.',
    display: popup(),
    buttons: [
      { label: 'Überweisungen hier', signals: [toClient('showChannelTransactions', { channelName: 'Quorvan' })] },
      { label: 'Alle Überweisungen', signals: [toClient('showAllTransactions')] },
      close,
    ],
  },
  TransferHistoryApp: {
    title: 'Überweisungen',
    text: 'Gestern: 20 Murvel an Basti. Vorgestern: 5 Murvel von Elbkind.',
    display: popup(),
    buttons: [close],
  },
  AccountDeletionApp: {
    title: 'Account löschen',
    text: 'Schade, dass du gehen möchtest. In dieser Community bleibt dein Account trotzdem bestehen.',
    display: popup(),
    buttons: [close],
  },
  UserReport: {
    title: 'Melden',
    text: 'Was ist passiert? Unser Team sieht sich jede Meldung an.',
    display: popup(),
    fields: [{ label: 'Beschreibung' }],
    buttons: [
      {
        label: 'Absenden',
        signals: [
          toClient('SHOW_SNACKBAR', { snackbar: { props: { text: 'Danke für deine Meldung!' } } }),
          { command: 'close' },
        ],
      },
      close,
    ],
  },
  MurvelsPlusShopApp: {
    title: 'Murvels Plus',
    text: 'Keine Werbung, alle Profilbesucher, unbegrenzt Picora.',
    display: popup(460, 560),
    buttons: [
      { label: 'Einen Monat schenken lassen', signals: [{ command: 'sendEventToServer', key: 'buyPlus' }] },
      close,
    ],
  },
  MurvelShopApp: {
    title: 'Murvel kaufen',
    text: 'In dieser Community kostet nichts etwas. Greif zu!',
    display: popup(460, 560),
    buttons: [
      {
        label: '100 Murvel holen',
        signals: [
          toClient('SHOW_SNACKBAR', { snackbar: { props: { text: 'Du hast 100 Murvel mehr.' } } }),
          { command: 'sendEventToServer', key: 'buyMurvel' },
        ],
      },
      close,
    ],
  },
  LoyaltySystemApp: {
    title: 'Treuesystem',
    text: 'Vom Kieselstein bis zum Diamanten: Jeder Tag bringt Punkte.',
    display: popup(),
    buttons: [close],
  },
  SatisfactionApp: {
    title: 'Deine Meinung',
    text: 'Wie gefällt es dir bei uns?',
    display: popup(),
    buttons: ['Super!', 'Geht so'].map(label => ({
      label,
      signals: [
        toClient('SHOW_SNACKBAR', { snackbar: { props: { text: 'Danke, das hilft uns weiter!' } } }),
        { command: 'close' },
      ],
    })),
  },
  AdminInfoApp: {
    title: 'Für das Team',
    text: 'Keine Meldungen, keine Sperren. Ein Goldstück.',
    display: popup(),
    isForTeam: true,
    buttons: [close],
  },
  HelpCenterApp: {
    title: 'Hilfe',
    text: 'Hier findest du Antworten auf fast alles.',
    display: popup(520, 600),
    buttons: [close],
  },
  PhotoVerificationApp: {
    title: 'Bestätigung',
    text: 'Schick uns ein Foto, auf dem du einen Zettel mit deinem Nickname hältst.',
    display: popup(),
    buttons: [close],
  },
  PhoneVerificationApp: {
    title: 'Handynummer bestätigen',
    text: 'Hier glauben wir dir auch ohne Code.',
    display: popup(),
    fields: [{ label: 'Handynummer', type: 'tel' }],
    buttons: [
      { label: 'Bestätigen', signals: [{ command: 'sendEventToServer', key: 'verifyPhone', data: '$1' }] },
      close,
    ],
  },
  EmailVerificationApp: {
    title: 'E-Mail-Adresse bestätigen',
    text: 'Hier glauben wir dir auch ohne Code.',
    display: popup(),
    fields: [{ label: 'E-Mail-Adresse', type: 'email' }],
    buttons: [
      { label: 'Bestätigen', signals: [{ command: 'sendEventToServer', key: 'verifyEmail', data: '$1' }] },
      close,
    ],
  },
  pellix: {
    title: 'Pellix',
    text: 'Du hast eine 6 gewürfelt. Noch mal!',
    display: { __typename: 'AppDisplayScaled', width: 800, height: 600 },
    buttons: [
      { label: 'Würfeln', signals: [toClient('VIBRATE', { pattern: [60, 40, 60] }), count('Würfe')] },
      { label: 'Bild wählen', signals: [toClient('SELECT_IMAGE')] },
      { label: 'Kleiner Tisch', signals: [{ command: 'setSize', width: 400, height: 300 }] },
      { label: 'Umbenennen', signals: [{ command: 'setTitle', title: 'Pellix, Runde 2' }] },
      { label: 'Verbindung verlieren', signals: [toClient('directConnectionLost')] },
      close,
    ],
  },
  trovania: {
    title: 'Trovania',
    text: 'Das Meer hat eine Flaschenpost angespült.',
    display: { __typename: 'AppDisplayScaled', width: 960, height: 640 },
    buttons: [close],
  },
  drachenjagd: {
    title: 'Drachenjagd',
    text: 'Der Drache kichert schon, {nick}.',
    display: { __typename: 'AppDisplayScaled', width: 800, height: 600 },
    needsChannel: true,
    buttons: [{ label: 'Kitzeln', signals: [count('Lacher')] }, close],
  },
  quorvanMap: {
    title: 'Karte von Quorvan',
    text: 'Willkommen an der Zugbrücke, {nick}!',
    display: { __typename: 'AppDisplayScaled', width: 800, height: 600 },
    needsChannel: true,
    buttons: [
      { label: 'Weiterziehen', signals: [count('Felder')] },
      { label: 'Verbindung verlieren', signals: [toClient('directConnectionLost')] },
      close,
    ],
  },
  quorvanDice: {
    title: 'Becher von Basti',
    text: 'Was Mitglieder bauen, wenn ihnen langweilig ist.',
    display: { __typename: 'AppDisplayScaled', width: 400, height: 300 },
    needsChannel: true,
    isUserApp: true,
    buttons: [
      { label: 'Schütteln', signals: [count('Mal geschüttelt')] },
      { label: 'Einsatz zahlen', signals: [run('/murvel Basti:20')] },
      close,
    ],
  },
  quorvanScore: {
    title: 'Punktestand',
    text: 'Drachen 3, Ritter 1',
    display: { __typename: 'AppDisplayHeaderbar', height: 96 },
    needsChannel: true,
    buttons: [{ label: 'Anfeuern', signals: [count('Rufe')] }, close],
  },
  embers: {
    title: 'Glut',
    text: '',
    display: { __typename: 'AppDisplayChannelBackground' },
    needsChannel: true,
  },
  kalender: {
    title: 'Kalender',
    text: 'Hinter dem siebten Türchen schläft ein Igel.',
    display: popup(),
    buttons: [close],
  },
  AuthenticityInfoApp: {
    title: 'Echtheit',
    text: 'Dieses Mitglied kennen wir schon länger.',
    display: popup(),
    buttons: [close],
  },
  AuthenticityOverviewApp: {
    title: 'Deine Echtheit',
    text: 'Wer sich zeigt, dem glaubt man eher. Drei Merkmale hast du schon.',
    display: popup(),
    buttons: [{ label: 'Alle Merkmale', signals: [run('/newauthenticity marks')] }, close],
  },
  AuthenticityMarkOverviewApp: {
    title: 'Merkmale der Echtheit',
    text: 'Handynummer, E-Mail-Adresse, Foto, Treffen mit anderen.',
    display: popup(),
    buttons: [close],
  },
  quizApp: {
    title: 'Quizzo fragt',
    text: 'Welcher Fluss fließt durch Leipzig?',
    display: { __typename: 'AppDisplayHeaderbar', height: 112 },
    needsChannel: true,
    buttons: ['Elbe', 'Pleiße', 'Spree'].map(label => ({
      label,
      signals: [{ command: 'sendEventToServer', key: 'answer', data: label }],
    })),
  },
};

/** The apps that slash commands open. */
export const appCommands: Readonly<Record<string, string>> = {
  admincall: 'UserReport',
  ai: 'AdminInfoApp',
  applist: 'globalAppOverview',
  buymurvel: 'MurvelShopApp',
  cancelabos: 'CancelAbosApp',
  changelog: 'HelpCenterApp',
  emailverification: 'EmailVerificationApp',
  featurerequest: 'HelpCenterApp',
  handyverify: 'PhoneVerificationApp',
  helpcenter: 'HelpCenterApp',
  loyaltysystem: 'LoyaltySystemApp',
  murveltransfers: 'TransferHistoryApp',
  murvelzugriff2: 'ChannelLimitSettingsApp',
  kalender: 'kalender',
  nickswitch: 'NickSwitchApp',
  photoverify: 'PhotoVerificationApp',
  reportuserchannel: 'UserReport',
  'tb-show': 'SmileyAuctionApp',
  trovania: 'trovania',
  usersatisfaction: 'SatisfactionApp',
  vip: 'MurvelsPlusShopApp',
};

/** Apps that are opened for everyone in the channel. */
export const channelApps: Readonly<Record<string, readonly string[]>> = {
  Lagerfeuer: ['embers'],
  'Quizduell am Abend': ['quizApp'],
  Quorvan: ['quorvanMap', 'quorvanDice', 'quorvanScore'],
};
