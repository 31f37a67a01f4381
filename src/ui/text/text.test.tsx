/*
 * Renders `Text` to static markup and checks that the direction override U+202E is dropped from a
 * string child.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { Text } from './text.tsx';

test('a nick can’t change the direction of the text beside it', () => {
  const nick = '\u202eAnna';
  const markup = renderToStaticMarkup(
    <Text>
      {nick} (12:30) <b>!</b>
    </Text>,
  );
  expect(markup).toContain('>Anna (12:30) <b>!</b><');
});
