import { describe, expect, it } from 'vitest';
import { readLoginAnswer } from './login-answer.ts';

describe('readLoginAnswer', () => {
  const lock = { lock_type: 'Permanent', target: 'Anna' };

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
      'both words',
      { error: 'Nickname oder Passwort' },
      { error: { type: 'NICK_NOT_PRESENT', error: 'Nickname oder Passwort' } },
    ],
    [
      'a wrong password',
      { error: 'Passwort falsch' },
      { error: { type: 'WRONG_CREDENTIALS', error: 'Passwort falsch' } },
    ],
    ['a small letter', { error: 'passwort falsch' }, { error: { type: 'UNKNOWN', error: 'passwort falsch' } }],
  ])('reads %s', (_, answer, outcome) => {
    expect(readLoginAnswer(answer)).toEqual(outcome);
  });

  it.each([{}, { jwt: '' }, { errorDetails: lock }])('takes no answer for one: %o', answer => {
    expect(() => readLoginAnswer(answer)).toThrow('Unexpected response');
  });
});
