const MOST_MARKS = 3;

/** Marks on a letter. Invisible characters between them don't end the pile. */
const pile = /\p{Mn}[\p{Mn}\p{Cf}]+/gu;

/**
 * Drops the fourth and all further marks on a letter, such as accents. Members could otherwise draw over the lines of
 * others by piling up hundreds of them.
 */
export function limitMarks(text: string): string {
  return text.replace(pile, marks => {
    let count = 0;
    return marks.replace(/\p{Mn}/gu, mark => (++count > MOST_MARKS ? '' : mark));
  });
}
