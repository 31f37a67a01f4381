/**
 * Builds nicks by joining a beginning to an ending, which gives 27 × 20 = 540 combinations before
 * `strangersNick` has to append a number.
 */
const beginnings = [
  ...['Abend', 'Ahorn', 'Birken', 'Feder', 'Hafen', 'Herbst', 'Honig', 'Insel', 'Kiesel', 'Kupfer', 'Laternen', 'Mond'],
  ...['Moos', 'Morgen', 'Nebel', 'Regen', 'Schnee', 'See', 'Silber', 'Sommer', 'Sonnen', 'Sturm', 'Wald', 'Wiesen'],
  ...['Winter', 'Wolken', 'Zimt'],
];
const endings = [
  ...['biene', 'dachs', 'elster', 'eule', 'falke', 'fuchs', 'hirsch', 'hummel', 'igel', 'kater', 'krähe', 'luchs'],
  ...['maus', 'otter', 'qualle', 'reiher', 'robbe', 'schnecke', 'spatz', 'wolf'],
];

/** Returns a unique nick for each number, for members beyond the lists. */
export function strangersNick(number: number): string {
  // The ending advances only after all beginnings had their turn: 0 is Abendbiene, 27 is
  // Abenddachs.
  const couple = Math.floor(number / beginnings.length);
  const round = Math.floor(couple / endings.length);
  const nick = `${beginnings[number % beginnings.length]}${endings[couple % endings.length]}`;
  // Number 540 starts the second round with "Abendbiene 2".
  return round > 0 ? `${nick} ${round + 1}` : nick;
}
