/** The questions of the quiz bot. An answer is correct if it contains this word. */
export const quiz: readonly (readonly [question: string, answer: string])[] = [
  ['Welcher Fluss fließt durch Leipzig und reimt sich auf „heiße“?', 'Pleiße'],
  ['Wie viele Beine hat eine Spinne?', 'acht'],
  ['Welches Tier schläft im Stehen und wiehert im Traum?', 'Pferd'],
  ['Was ist die Hauptstadt von Portugal?', 'Lissabon'],
  ['Welche Farbe bekommt man aus Blau und Gelb?', 'Grün'],
  ['Wie heißt der höchste Berg Deutschlands?', 'Zugspitze'],
  ['Welches Gemüse bringt Köche zum Weinen?', 'Zwiebel'],
  ['Wie viele Saiten hat eine Geige?', 'vier'],
  ['Welcher Planet trägt einen Ring?', 'Saturn'],
  ['Was baut eine Schwalbe?', 'Nest'],
];
