/** Sample talks for channels. Each letter stands for a different member, who is chosen at random. */
export const smallTalk: readonly (readonly string[])[] = [
  [
    'A Guten Abend in die Runde! :winke:',
    'B Moin!',
    'C Naaa, auch schon da?',
    'A Hab noch den Abwasch gewonnen. Gegen mich selbst.',
    'B Glückwunsch :tränenlachen:',
  ],
  [
    'A Wer von euch hat auch gerade Regen?',
    'B Hier! Seit drei Tagen. Mein Balkon ist jetzt ein Teich.',
    'C Bei mir scheint die Sonne :sonne:',
    'B Angeber.',
    'C Ich schick dir ein Stück rüber.',
  ],
  [
    'A Was kocht ihr heute?',
    'B Nudeln. Wie gestern. Und morgen.',
    'C Kürbissuppe mit ganz viel Ingwer',
    'A Adresse?',
    'C :lachen: Es reicht für vier, also beeilt euch',
    'D Bin schon im Auto.',
  ],
  [
    'A Kennt jemand ein gutes Brettspiel für zwei?',
    'B Kommt drauf an, wollt ihr danach noch miteinander reden?',
    'A Äh … ja?',
    'B Dann nichts mit Würfeln.',
    'C Oder ihr puzzelt. 1000 Teile blauer Himmel :teufel:',
  ],
  [
    'A Mein Kater sitzt auf der Tastatur, ich kann nur noch jkkkkkkk',
    'B Grüß ihn schön! :katze:',
    'C Er schreibt besser als du',
    'A Frechheit. Beide.',
  ],
  [
    'A Ich suche einen Film für heute Abend, nichts Trauriges bitte',
    'B Irgendwas mit Pinguinen?',
    'C Pinguine SIND traurig.',
    'D Dann den mit dem Pudding-Raub, der ist großartig',
    'A Ein Pudding-Raub? Gekauft. :freu:',
  ],
  [
    'A Kaffee ist fertig! :kaffee: Wer mag?',
    'B Hier, schwarz bitte',
    'C Mit viel Milch und wenig Kaffee',
    'A Also Milch.',
    'C Genau.',
  ],
  [
    'A Morgen hab ich Vorstellungsgespräch, drückt mir die Daumen',
    'B Alle vier! :klee:',
    'C Als was denn?',
    'A In einer Buchhandlung! Mein Traum seit immer',
    'D Du schaffst das, ganz sicher',
    'A Danke ihr Lieben :rotwerden:',
  ],
  [
    'A Frage an die Profis: Wie oft gießt man einen Kaktus?',
    'B Einmal im Monat',
    'A Hm. Und wenn man ihn täglich gegossen hat?',
    'B Dann hattest du einen Kaktus.',
    'C :tränenlachen:',
  ],
  [
    'A Wer ist am Wochenende beim Treffen in Kassel dabei?',
    'B Ich! Bringe Kuchen mit :torte:',
    'C Ich auch, wenn die Bahn mag',
    'A Also kommst du Montag.',
    'C Haha. Leider ja.',
  ],
  ['A Ich hab heute 12.000 Schritte gemacht', 'B Zum Kühlschrank?', 'A Auch.', 'C Respekt! Ich bin bei 240.'],
  [
    'A Welches Lied habt ihr gerade im Ohr?',
    'B Sag ich nicht, sonst habt ihr es auch',
    'C Zu spät, ich summe seit heute früh die Waschmaschinenmelodie :musik:',
    'D Neeein. Danke auch.',
  ],
  [
    'A Hat jemand Lust auf eine Runde Quiz?',
    'B Immer! Aber ohne Erdkunde',
    'C Nur mit Erdkunde!',
    'A Gut, Hauptstadt von Australien?',
    'B Siehste.',
    'C Canberra :cool:',
  ],
  [
    'A Gute Nacht zusammen, der Wecker klingelt um fünf',
    'B Schlaf gut! :mond:',
    'C Um FÜNF? Gibt es die Uhrzeit zweimal?',
    'A Leider. :müde:',
  ],
  [
    'A Mein Nachbar übt seit einer Woche Trompete',
    'B Und, wird es besser?',
    'A Ich erkenne jetzt, dass es eine Trompete ist.',
    'C Fortschritt!',
  ],
  [
    'A Ich habe einen Murvel gefunden, wer hat ihn verloren?',
    'B Ich! Er heißt Manfred',
    'A Manfred möchte bei mir bleiben.',
    'B :schnief:',
  ],
];

/** Sample talks for channels with a certain topic. */
export const themeTalk: Readonly<Record<string, readonly (readonly string[])[]>> = {
  FLIRT: [
    [
      'A Hallo du da hinten mit dem schönen Profilbild',
      'B Wer, ich? :rotwerden:',
      'C Oder ich?',
      'A Jetzt wird es kompliziert.',
    ],
    [
      'A Was war euer schlimmstes erstes Date?',
      'B Er hat seine Mutter mitgebracht.',
      'C Oh nein :staun:',
      'B Die Mutter war allerdings sehr nett. Wir schreiben uns noch.',
    ],
    ['A Für wen ist die Rose? :rose:', 'B Für mich natürlich', 'C Die war für mich!', 'A Ich hole noch eine.'],
  ],
  GAMES: [
    [
      'A Wer kommt mit in die Höhle? Brauchen noch einen Heiler',
      'B Ich bin nur Stufe 4, aber ich kann sehr gut weglaufen',
      'A Perfekt. Du bist der Köder.',
      'C :tränenlachen: Bin dabei',
    ],
    [
      'A JAAAA! Neuer Highscore!',
      'B Wie viel?',
      'A 48.210',
      'C Süß. :cool:',
      'A … was hast du denn?',
      'C Das willst du nicht wissen.',
    ],
    [
      'A Revanche?',
      'B Jederzeit.',
      'A Diesmal ohne Glück bitte',
      'B Das war kein Glück, das war Begabung :schlawiner:',
    ],
  ],
  LOCAL: [
    [
      'A Ist die Brücke in der Innenstadt wieder frei?',
      'B Eine Spur. Die andere spielt Baustelle bis 2031.',
      'A Dann also Fahrrad.',
    ],
    [
      'A Kennt jemand einen guten Bäcker, der sonntags offen hat?',
      'B Der am Markt, aber sei vor neun da',
      'C Der mit den Mohnschnecken! :verliebt:',
    ],
  ],
  MUSIC: [
    ['A Vinyl oder Stream?', 'B Kassette!', 'C Mit Bleistift zum Zurückspulen', 'A Ihr seid alt. Ich auch. :musik:'],
  ],
  SPORTS: [
    [
      'A Habt ihr das Spiel gesehen?!',
      'B Hör auf, ich will es später gucken',
      'A Ich sag nur: Elfmeter',
      'B :wütend:',
      'C Er hat nichts gesagt. Nur alles.',
    ],
  ],
};

/** First messages of friends in a private conversation. */
export const openers = [
  'Na, was machst du gerade?',
  'Eben habe ich an dich gedacht :winke:',
  'Kaffeepause? :kaffee:',
  'Du glaubst nicht, was mir heute passiert ist!',
  'Kennst du ein gutes Rezept für Zucchini? Ich frage für einen Garten.',
];

/** Answers in a private conversation. The first entry whose pattern matches is used. */
export const replies: readonly (readonly [words: RegExp, answers: readonly string[]])[] = [
  [/^$/, ['Was für ein Bild! :staun:', 'Oh, schön! Wo ist das?']],
  [/murvel bitte/i, ['Bitte sehr! Aber nicht alles auf einmal ausgeben :zwinker:']],
  [
    /\b(hallo|hi|hey|moin|servus|guten (morgen|tag|abend))\b/i,
    ['Hey! Schön, von dir zu hören :winke:', 'Moin! Na, wie war dein Tag?', 'Hallo du! Hab gerade an dich gedacht.'],
  ],
  [
    /wie geht/i,
    [
      'Ganz gut! Ein bisschen müde, aber der Kaffee kämpft tapfer :kaffee: Und dir?',
      'Bestens, die Sonne scheint. Und selbst?',
    ],
  ],
  [
    /\?/,
    [
      'Gute Frage! Da muss ich kurz überlegen … ja, ich glaube schon.',
      'Hm, frag mich morgen noch mal, dann bin ich schlauer :grübel:',
      'Auf jeden Fall!',
    ],
  ],
  [/danke/i, ['Gern geschehen! :freu:', 'Immer wieder gern.']],
  [
    /(tschüss|ciao|bis (bald|später|morgen)|gute nacht)/i,
    ['Bis bald! Pass auf dich auf :winke:', 'Schlaf gut! :mond:'],
  ],
  [/(haha|lol|:tränenlachen:|:lachen:)/i, ['Ich lach jetzt noch :tränenlachen:', 'Nicht so laut, die Nachbarn!']],
  [
    /./s,
    [
      'Ach was, erzähl mal mehr!',
      'Das musst du mir am Wochenende genauer erzählen.',
      'Klingt gut! Ich bin dabei.',
      'Ha, genau das hab ich auch gedacht :lachen:',
      'Echt? Das hätte ich nicht gedacht.',
    ],
  ],
];
