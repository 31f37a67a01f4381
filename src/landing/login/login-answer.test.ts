/*
 * Checks how an answer of the login service is sorted into token, lock or error, and which answers
 * are rejected. The cases also fix the order of precedence.
 */
import { describe, expect, it } from 'vitest';
import { readLoginAnswer } from './login-answer.ts';

describe('readLoginAnswer', () => {
  const lock = { lock_type: 'Permanent', target: 'Anna' };

  // When several fields or words match, the first check wins: a token beats an error, and
  // "Nickname" beats "Passwort" in a text that has both. The match is case-sensitive, so "passwort
  // falsch" stays unknown.
  it.each([
    ['a token', { jwt: 't' }, { token: 't' }],
    ['a token beside an error', { jwt: 't', error: 'Passwort' }, { token: 't' }],
    ['a lock', { error: 'Gesperrt', errorDetails: lock }, { lock }],
    [
      'details without a lock',
      { error: 'Hm', errorDetails: { target: 'Anna' } },
      { error: { type: 'UNKNOWN', error: 'Hm' } },
    ],
    [
      'an error about nickname and password',
      { error: 'Nickname oder Passwort' },
      { error: { type: 'NICK_NOT_PRESENT', error: 'Nickname oder Passwort' } },
    ],
    [
      'a wrong password',
      { error: 'Passwort falsch' },
      { error: { type: 'WRONG_CREDENTIALS', error: 'Passwort falsch' } },
    ],
    [
      'an unknown error in lower case',
      { error: 'passwort falsch' },
      { error: { type: 'UNKNOWN', error: 'passwort falsch' } },
    ],
  ])('reads %s', (_, answer, outcome) => {
    expect(readLoginAnswer(answer)).toEqual(outcome);
  });

  // An empty token counts as none, and lock details without an error text are invalid, too,
  // because the text is checked before the lock.
  it.each([{}, { jwt: '' }, { errorDetails: lock }])('throws for the invalid answer %o', answer => {
    expect(() => readLoginAnswer(answer)).toThrow('Unexpected response');
  });
});
