import { expect, it } from 'vitest';
import { type RegistrationAnswer, readRegistrationError } from './submission.ts';

const [nick, age, chatServer] = [{ error: 'TAKEN', text: 'Vergeben' }, { error: 'AGE' }, { error: 'BANNED' }];

it.each<[string, RegistrationAnswer, ReturnType<typeof readRegistrationError>]>([
  ['a new member', { JSONData: { photoauthtoken: 'x' } }, undefined],
  ['the only refused field', { FormData: { errors: { nick } } }, { key: 'TAKEN', text: 'Vergeben' }],
  ['the age before other fields', { FormData: { errors: { nick, age } } }, { key: 'AGE' }],
  ['the server’s own before the age', { FormData: { errors: { nick, age, chatServer } } }, { key: 'BANNED' }],
  ['a refusal as a whole', { errors: [{ errorType: 'VERIFICATION_REQUIRED' }] }, { key: 'VERIFICATION_REQUIRED' }],
  ['a refusal without a reason', { errors: [] }, { key: 'OTHER' }],
  ['a refusal without any fields', { FormData: {} }, { key: 'OTHER' }],
])('reads %s', (_, answer, error) => {
  expect(readRegistrationError(answer)).toEqual(error);
});
