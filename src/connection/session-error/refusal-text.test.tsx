import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { RefusalText } from './refusal-text.tsx';

test.each([
  ['{"text":{"text":"Zu viele Geräte."}}', 'Zu viele Geräte.'],
  ['Zu viele Geräte.', 'Zu viele Geräte.'],
  ['{"table":{}}', ''],
])('the refusal %s reads "%s"', (text, read) => {
  const markup = renderToStaticMarkup(<RefusalText text={text} />);
  expect(markup.replace(/<[^>]*>/g, '')).toBe(read);
});
