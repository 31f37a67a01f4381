import type { Validator } from './configuration.ts';

/** Gives the message of the first rule that the value breaks. */
export function validateField(validators: readonly Validator[], value: string | number | undefined) {
  for (const validator of validators) {
    // Nobody is told what is wrong with an empty field.
    if (validator.component === 'Pattern' && value === '') return undefined;
    if (breaks(validator, value)) return validator.errorMessage;
  }
  return undefined;
}

function breaks(validator: Validator, value: string | number | undefined) {
  if (validator.component === 'Required') return !value;
  if (!value) return false;
  switch (validator.component) {
    case 'Pattern':
      return new RegExp(validator.pattern).test(String(value));
    case 'MaxLength':
      return String(value).length > Number(validator.maxLength);
    case 'MaxValue':
      return Number(value) > Number(validator.value);
  }
}
