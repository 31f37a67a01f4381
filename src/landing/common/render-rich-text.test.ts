import { expect, it } from 'vitest';
import { type ReplaceValues, type RichTextNode, renderRichText } from './render-rich-text.ts';

const text = (text: string, ...marks: NonNullable<RichTextNode['marks']>): RichTextNode => ({
  type: 'text',
  text,
  marks,
});
const link = (attrs: { href: string; target?: string }) => ({ type: 'link', attrs });

it.each<[string, RichTextNode | RichTextNode[], ReplaceValues, string]>([
  [
    'blocks without an element around the document',
    {
      type: 'doc',
      content: [
        { type: 'heading', attrs: { level: 2 }, content: [text('Hallo')] },
        { type: 'paragraph', content: [text('du'), { type: 'hard_break' }, text('da')] },
        { type: 'paragraph' },
      ],
    },
    {},
    '<h2 class="rich-text">Hallo</h2><p class="rich-text">du<br>da</p>',
  ],
  [
    'a value with its markup escaped, once',
    text('Hallo {NICKNAME}, {NICKNAME}!'),
    { NICKNAME: '<b>$&' },
    'Hallo &lt;b&gt;$&amp;, {NICKNAME}!',
  ],
  ['nothing for a missing value', text('Hallo {NICKNAME}!'), { NICKNAME: undefined }, 'Hallo !'],
  [
    'only the first mark, and no value in it',
    text('{NICKNAME}', { type: 'bold' }, link({ href: '/agb' })),
    { NICKNAME: 'Anna' },
    '<b>{NICKNAME}</b>',
  ],
  ['an unknown mark', text('bunt', { type: 'textStyle' }), {}, 'bunt'],
  [
    'links in a new tab unless they say otherwise',
    [text('AGB', link({ href: '/agb' })), text('hier', link({ href: '/', target: '_self' }))],
    {},
    '<a target="_blank" href="/agb" class="rich-text">AGB</a><a target="_self" href="/" class="rich-text">hier</a>',
  ],
])('renders %s', (_, document, values, html) => {
  expect(renderRichText(document, values)).toBe(html);
});
