import { expect, test } from 'vitest';
import { findHiddenHeads } from './hidden-heads.ts';

const strip = { clientWidth: 300, scrollWidth: 600 };
const head = (left: number) => ({ left, width: 50 });

test.each([
  ['at the start', 9, [head(400)], { isLeft: false, isRight: true, isUnreadLeft: false, isUnreadRight: true }],
  ['at the end', 290, [head(-80)], { isLeft: true, isRight: false, isUnreadLeft: true, isUnreadRight: false }],
  [
    'in the middle',
    100,
    [head(-80), head(20)],
    { isLeft: true, isRight: true, isUnreadLeft: true, isUnreadRight: false },
  ],
  ['with unread messages at both edges', 100, [head(-80), head(290)], { isUnreadLeft: false, isUnreadRight: true }],
])('finds hidden heads %s', (_name, scrollLeft, unreadHeads, expected) => {
  expect(findHiddenHeads({ ...strip, scrollLeft }, unreadHeads)).toMatchObject(expected);
});
