import { expect, it } from 'vitest';
import { registrationData } from '../content/registration.ts';
import type { Validator } from './configuration.ts';
import { validateField } from './validate-field.ts';

const rules = Object.fromEntries(
  registrationData.steps.flatMap(({ blocks }) =>
    blocks.flatMap(block => ('validators' in block ? [[block.component, block.validators]] : [])),
  ),
) as Record<string, Validator[]>;

it.each([
  ['NicknameInput', '', undefined],
  ['NicknameInput', 'Aaaaa, die 1.', undefined],
  ['NicknameInput', 'a'.repeat(30), /4 nacheinander folgende/],
  ['NicknameInput', 'Anna Lena Marie Sophie Tina', /maximal 26 Zeichen/],
  ['NicknameInput', 'Anna Lena Marie Sophie Tin', undefined],
  ['NicknameInput', ' Anna', /nicht mit einem Sonder- oder Leerzeichen/],
  ['NicknameInput', 'Anna  Lena', /nicht mehr als 2 Leerzeichen/],
  ['NicknameInput', 'Anna!', /ungültige Sonderzeichen/],
  ['PasswordInput', 'mit Leerzeichen', /keine Leerzeichen/],
  ['PasswordInput', `${'ab '.repeat(12)}c`, /nur 36 Zeichen/],
  ['PasswordInput', 'back\\slash', /folgende Sonderzeichen/],
  ['AgeInput', undefined, undefined],
  ['AgeInput', 90, undefined],
  ['AgeInput', 91, /90 Jahren/],
])('%s with "%s": %s', (field, value, message) => {
  const found = validateField(rules[field]!, value);
  if (message) expect(found).toMatch(message);
  else expect(found).toBeUndefined();
});
