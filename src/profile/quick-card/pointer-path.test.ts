/*
 * Checks with fixed places for a row and a card whether a movement of the mouse keeps the card
 * open.
 */
import { expect, test } from 'vitest';
import { isPointerOnCardOrPath, type Point } from './pointer-path.ts';

/**
 * The row spans x 1000 to 1200 and the card 732 to 992, so the card is on the left with a gap of 8
 * px.
 */
const row = { x: 1000, y: 400, width: 200, height: 44 };
const card = { x: 732, y: 285, width: 260, height: 400 };
const at = (x: number, y: number): Point => ({ x, y });

// At y 450 the pointer is below the row, which ends at 444, so the direction decides: x 1010 heads
// for the card, x 1110 away from it.
test.each<[where: string, previous: Point | undefined, point: Point, isWithCard: boolean]>([
  ['the first movement', undefined, at(100, 100), true],
  ['along the row', at(1100, 420), at(1190, 444), true],
  ['over the gap beside the row', at(1001, 420), at(991, 420), true],
  ['on the card', at(900, 600), at(740, 680), true],
  ['down to the card from a row far above', at(1100, 420), at(1010, 450), true],
  ['away from the card', at(1100, 420), at(1110, 450), false],
  ['straight down the list', at(1100, 440), at(1100, 460), false],
  ['out of the card to the left', at(735, 500), at(700, 500), false],
])('keeps the card open only while the pointer stays with it: %s', (_where, previous, point, isWithCard) => {
  expect(isPointerOnCardOrPath({ row, card }, previous, point)).toBe(isWithCard);
});

test('the pointer can’t leave the card before it is shown', () => {
  expect(isPointerOnCardOrPath({ row, card: undefined }, at(1100, 420), at(100, 100))).toBe(true);
});
