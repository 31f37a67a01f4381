/*
 * Checks which words of a refusal reach the member, for formatted JSON, plain text, unknown JSON
 * and a missing text; tags are stripped before comparing.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { RefusalText } from './refusal-text.tsx';

test.each([
  ['{"text":{"text":"Zu viele Geräte."}}', 'Zu viele Geräte.'],
  ['Zu viele Geräte.', 'Zu viele Geräte.'],
  ['{"table":{}}', ''],
  [undefined, ''],
])('the refusal %s is shown as "%s"', (text, read) => {
  const markup = renderToStaticMarkup(<RefusalText text={text as string} />);
  expect(markup.replace(/<[^>]*>/g, '')).toBe(read);
});
