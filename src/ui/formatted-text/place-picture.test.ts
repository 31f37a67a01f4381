/*
 * Checks the place and size of the second picture of a group, which `place` builds from JSON with
 * the real parser, so parser and placement are tested together.
 */
import { expect, test } from 'vitest';
import { parseSmileyImageGroup } from '#core/formatted-text/smiley-image-group.ts';
import { placePicture } from './place-picture.ts';

const place = (css: object, isClicked = false) => {
  const neighbour = { url: 'a.gif', pseudoCSS: { pw: '60', ph: '40', ...css } };
  const picture = {
    url: 'b.gif',
    pseudoCSS: { pw: '40', ph: '15', my: '5', clickurl: 'c.gif', clickpw: '20', clickph: '20' },
  };
  const group = parseSmileyImageGroup(JSON.stringify([neighbour, picture]))!;
  return placePicture(group.images[1]!, group, isClicked);
};

// The group is 100 wide and 40 high. Centred, the 15 high picture starts at ceil(25 / 2) = 13, so
// 32.5%. On the baseline it starts at 25 + 5 = 30, so 75%.
test.each([
  ['in the middle of its smiley', place({}), { left: '60%', width: '40%', height: '37.5%', top: '32.5%' }],
  ['on the baseline of the text', place({ b: '1' }), { top: '75%' }],
  [
    'as a different picture after a click',
    place({}, true),
    { url: expect.stringMatching(/c\.gif$/), width: '20%', top: '25%' },
  ],
  ['at its own size beside pictures without room', place({ w: '-40', h: '0' }), { left: '-40px', width: '40px' }],
])('a picture is shown %s', (_name, placed, expected) => {
  expect(placed).toMatchObject(expected);
});
