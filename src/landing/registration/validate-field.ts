import type { Validator } from './configuration.ts';

/** Returns the error message of the first rule that the value breaks. Undefined if it is valid. */
export function validateField(validators: readonly Validator[], value: string | number | undefined) {
  for (const validator of validators) {
    // An empty field shows no error.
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
