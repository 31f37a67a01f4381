import { expect, test } from 'vitest';
import { parseStackTrace } from './parse-stack-trace.ts';

test.each([
  ['    at UserService.load (http://localhost:8806/a.js:12:34)', 'UserService.load'],
  ['    at http://localhost:8806/a.js:12:34', undefined],
  ['load@http://localhost:8806/a.js:12:34', 'load'],
  ['@http://localhost:8806/a.js:12:34', undefined],
])('parses the stack line "%s"', (line, functionName) => {
  expect(parseStackTrace(`TypeError: nick is null\n${line}\n    at async Promise.all (index 0)`)).toEqual([
    { functionName, fileName: 'http://localhost:8806/a.js', lineNumber: 12, columnNumber: 34 },
  ]);
});
