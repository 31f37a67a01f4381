/*
 * Checks how formatted texts are read from JSON, cleaned, cached, shortened and turned into plain
 * text, and how smileys and link targets are handled. The three helpers below build the JSON of a
 * text, a picture and a smiley with usual values, so that a test names only what matters to it.
 * Several expectations use `toBe` on purpose: they check that the same object is returned, not
 * just an equal one.
 */
import { expect, test } from 'vitest';
import { FormattedText } from './formatted-text.ts';
import { FormattedTextLink, FormattedTextList, FormattedTextSmiley, FormattedTextSpan } from './nodes.ts';
import { safeLinkTarget } from './safe-link-target.ts';
import { shortenFormattedText } from './shorten-formatted-text.ts';
import { parseSmileyImageGroup } from './smiley-image-group.ts';

/**
 * `style` is spread last, so it can also replace `bold` and `italic`.
 */
const text = (content: string, style: object = {}) => ({
  text: { text: content, bold: false, italic: false, ...style },
});
/**
 * Sizes are strings here and become numbers when the smiley is parsed. Without changes, a picture
 * is 20 wide and 10 high.
 */
const picture = (css: object, others: object = {}) => ({
  url: 'a.gif',
  pseudoCSS: { pw: '20', ph: '10', ...css },
  ...others,
});
/**
 * The pictures are JSON inside JSON: the field holds a string that has to be parsed separately.
 */
const smiley = (...pictures: object[]) => ({ smiley: { json: JSON.stringify(pictures) } });

test('combines neighbours with the same style, and unwraps lists with a single item', () => {
  // An alpha of 7 is out of range and is expected to come out as 1.
  const red = { color: { red: 255, green: 0, blue: 0, alpha: 7 } };
  const link = { link: { href: '/w Anna', text: 'Anna', bold: true, italic: false }, lineIndent: true };
  const node = FormattedText.fromJson({
    list: { items: [text('a'), text('b'), text('c', red), link, text('d'), { list: { items: [text('e')] } }] },
  });
  const style = { bold: false, italic: false, indented: false, color: undefined };
  // 'a' and 'b' share a style and become one span, while the colour keeps 'c' apart. The inner
  // list has a single item, so it is replaced by its 'e', which can then join the 'd' before it.
  expect(node).toEqual(
    new FormattedTextList([
      new FormattedTextSpan('ab', style),
      new FormattedTextSpan('c', { ...style, color: 'rgba(255, 0, 0, 1)' }),
      new FormattedTextLink('/w Anna', 'Anna', { ...style, bold: true, indented: true }),
      new FormattedTextSpan('de', style),
    ]),
  );
  expect(FormattedText.asText(node)).toBe('abcAnnade');
  expect(FormattedText.fromJson({ list: {} })).toEqual(new FormattedTextList([]));
  expect(() => FormattedText.fromJson({})).toThrow('Unknown formatted text');
});

test.each([
  ['four accents', 'o\u0301\u0302\u0303\u0304k', 'o\u0301\u0302\u0303k'],
  [
    'a pile with invisible characters in it',
    `o${'\u0301\u200c'.repeat(5)}k`,
    `o${'\u0301\u200c'.repeat(3)}\u200c\u200ck`,
  ],
  ['four circles', 'o\u20dd\u20dd\u20dd\u20ddk', 'o\u20dd\u20dd\u20ddk'],
  ['an address read backwards', '\u202ehttps://evil.test/ed.knab//:sptth', 'https://evil.test/ed.knab//:sptth'],
  ['an isolated text read backwards', 'a\u2067b\u2069c', 'abc'],
  ['marks of Hebrew and Arabic texts', 'שלום\u200f! C++\u200e', undefined],
  ['three marks on each letter', 'e\u0323\u0302\u0301e\u0323\u0302\u0301', undefined],
  ['emojis made of several', '👩‍❤️‍👨👩‍❤️‍👨 1️⃣2️⃣', undefined],
])('members can’t draw over other texts or change their direction: %s', (_case, content, shown = content) => {
  // The same content serves as the text and as the target of the link. Only the text that is shown
  // gets cleaned, and the target must stay as it was sent.
  const link = { link: { href: content, text: content, bold: true } };
  expect(FormattedText.fromJson({ list: { items: [text(content), link] } })).toMatchObject({
    items: [{ text: shown }, { text: shown, href: content }],
  });
  // Sends each character as a text of its own. Marks spread over several neighbours must be
  // limited like those in a single text, so the cleaning has to cover the combined text.
  const fragments = [...content].map(character => text(character));
  expect(FormattedText.fromJson({ list: { items: fragments } })).toMatchObject({ text: shown });
});

test('caches parsed texts by their JSON, and clears the cache when it gets too large', () => {
  const json = JSON.stringify(text('hello'));
  const first = FormattedText.fromJsonString(json);
  expect(FormattedText.fromJsonString(json)).toBe(first);
  // Adds 1002 other texts, which is enough to have the cache cleared. The first text is then
  // parsed again, which gives an equal but different object.
  for (let count = 0; count <= 1001; count++) FormattedText.fromJsonString(JSON.stringify(text(`${count}`)));
  expect(FormattedText.fromJsonString(json)).not.toBe(first);
  expect(FormattedText.fromJsonString(json)).toEqual(first);
  expect(() => FormattedText.fromJsonString('hello')).toThrow(SyntaxError);
});

test.each([
  [null],
  [''],
  ['hello'],
  ['null'],
  ['{"text":{"text":{"a":1}}}'],
  ['{"link":{"href":7,"text":"a"}}'],
  ['{"list":{"items":[null]}}'],
])('%j is read as an empty text', json => {
  // Unreadable input yields the shared empty text itself, so callers can compare by identity.
  expect(FormattedText.read(json)).toBe(FormattedText.empty);
  if (json) expect(() => FormattedText.fromJsonString(json)).toThrow();
});

test('a smiley counts as content, and is optionally included in the plain text', () => {
  const node = FormattedText.fromJson({ list: { items: [text('Hi\nyou '), smiley(picture({}))] } });
  expect(node).toMatchObject({ meta: { containsImages: true } });
  expect(FormattedText.asText(node)).toBe('Hi\nyou [Smiley]');
  expect(FormattedText.asText(node, false)).toBe('Hi\nyou ');
  expect(FormattedText.getFirstLine(node)).toBe('Hi');
  // `isEmpty` relies on the plain text with placeholders, so a smiley without any words isn't
  // empty.
  expect(FormattedText.isEmpty(FormattedText.fromJson(smiley(picture({}))))).toBe(false);
  // A smiley that can't be parsed becomes an empty text instead of throwing.
  expect(FormattedText.fromJson({ smiley: { json: 'broken' } })).toEqual(FormattedText.empty);
});

// In the first case, 50% of 21 is 10.5, drawn as 11, and 200% of 10 is 20, while `w` and `h` keep
// the unscaled 21 and 10. In the second, the cut of 30 sets all four sizes, whatever `mw` and `mh`
// say.
test.each([
  [
    'the picture is scaled, but not the space for it',
    { pw: '21', scalew: '50', scaleh: '200' },
    { pw: 11, ph: 20, w: 21, h: 10 },
  ],
  ['a cut wins over other sizes', { mw: '5', mh: '6', quadcut: '30px' }, { pw: 30, ph: 30, w: 30, h: 30 }],
  [
    'a click picture has its own size',
    { clickurl: '//x/b.gif', clickpw: '9', clickph: '8' },
    { clickUrl: '//x/b.gif', clickPw: 9 },
  ],
])('pictures of smileys: %s', (_name, css, expected) => {
  expect(parseSmileyImageGroup(JSON.stringify([picture(css)]))?.images).toMatchObject([expected]);
});

test('places the pictures of a smiley side by side and leaves out invalid ones', () => {
  const group = parseSmileyImageGroup(
    JSON.stringify([
      picture({ w: '20', b: '1' }),
      picture({ clickurl: 'b.gif' }),
      { url: 'a.gif' },
      null,
      picture({ w: '30', h: '44', clicktoggleonce: '1' }, { linkUrl: '/once' }),
      picture({ w: '40', mx: '2' }),
    ]),
  );
  // Three pictures remain, since a click picture without a size, one without `pseudoCSS` and null
  // are left out. Their widths add up to 20 + 30 + 40 = 90, and the tallest gives the height of
  // 44.
  expect(group).toMatchObject({ containerWidth: 90, containerHeight: 44, baseline: true, clickable: false });
  expect(group?.clickOnceId).toBe('/once');
  // Each picture starts where the widths before it end, plus its own `mx`: 0, then 20, then 20 +
  // 30 + 2 = 52. The extra 2 doesn't widen the container.
  expect(group?.images.map(image => image.mx)).toEqual([0, 20, 52]);
});

// A group without a single valid picture is undefined, not an empty group. A negative width makes
// a picture invalid.
test.each(['', '{}', '[]', '[{"url":"a.gif"}]', JSON.stringify([picture({ w: '-5' })])])(
  '%j contains no valid smiley',
  json => {
    expect(parseSmileyImageGroup(json)).toBeUndefined();
  },
);

test('shortens a text for a preview without changing the original', () => {
  const group = parseSmileyImageGroup(JSON.stringify([picture({})]))!;
  // The smiley and the digits are in a nested list, so the limit has to be carried on from the
  // outer list into the inner one.
  const inner = new FormattedTextList([new FormattedTextSmiley(group), new FormattedTextSpan('0123456789')]);
  const list = new FormattedTextList([new FormattedTextSpan('abc'), inner, new FormattedTextSpan('end')]);
  const preview = (length: number) => FormattedText.asText(shortenFormattedText(list, length));

  // Items of a list are kept or dropped as a whole here: with one less than 23, all ten digits
  // disappear, and no dots are added.
  expect(preview(22)).toBe('abc[Smiley]');
  expect(preview(23)).toBe('abc[Smiley]0123456789');
  expect(FormattedText.asText(list)).toBe('abc[Smiley]0123456789end');
  // A length of 0 means no limit, and the original object is returned.
  expect(shortenFormattedText(list, 0)).toBe(list);
  expect(FormattedText.asText(shortenFormattedText(new FormattedTextSpan('Hallo Leute'), 5))).toBe('Hallo...');
  // The emoji takes up two UTF-16 units, the fifth and the sixth. A cut after five would leave
  // half of it, so it is dropped and four characters remain.
  expect(FormattedText.asText(shortenFormattedText(new FormattedTextSpan('Hey 😀!'), 5))).toBe('Hey ...');
});

test.each([
  ['https://example.org/?a=b', true],
  ['//example.org', true],
  ['mailto:anna@example.org', true],
  ['murvels://Profile/Anna', true],
  ['help/rules.html', true],
  ['javascript:alert(1)', false],
  [' JaVa\nScript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['blob:https://example.org/1', false],
  ['https://', false],
])('a link to %j is allowed: %s', (target, isSafe) => {
  // An allowed target is returned unchanged, and any other gives undefined instead of an
  // exception.
  expect(safeLinkTarget(target)).toBe(isSafe ? target : undefined);
});
