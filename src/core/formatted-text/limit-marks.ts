const MOST_MARKS = 3;

/** Characters that set the direction of a text. Hebrew and Arabic ones only need `U+200E` and `U+200F`, which stay. */
const directionControls = /[\u202a-\u202e\u2066-\u2069]/g;

/** Marks on a letter. Invisible characters between them don't end the pile. */
const pile = /[\p{Mn}\p{Me}][\p{Mn}\p{Me}\p{Cf}]+/gu;

/**
 * Drops the fourth and all further marks on a letter, such as accents. Members could otherwise draw over the lines of
 * others by piling up hundreds of them. Also drops the characters that set the direction, because a link that is read
 * backwards could show the address of another site.
 */
export function limitMarks(text: string): string {
  return text.replace(directionControls, '').replace(pile, marks => {
    let count = 0;
    return marks.replace(/[\p{Mn}\p{Me}]/gu, mark => (++count > MOST_MARKS ? '' : mark));
  });
}
