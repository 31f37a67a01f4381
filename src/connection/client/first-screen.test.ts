import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { expect, test } from 'vitest';
import { delayedQueries } from './first-screen.ts';

test('every delayed query exists in the client', () => {
  const folder = fileURLToPath(new URL('../operations/', import.meta.url));
  const documents = readdirSync(folder)
    .filter(file => file.endsWith('.graphql'))
    .map(file => readFileSync(folder + file, 'utf8'))
    .join('\n');
  const queries = [...documents.matchAll(/^query (\w+)/gm)].map(([, name]) => name);
  expect([...delayedQueries].filter(name => !queries.includes(name))).toEqual([]);
});
