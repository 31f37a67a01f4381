import type { ShowIfBlock, ShowIfOperator } from './configuration.ts';
import type { RegistrationData } from './registration-store.ts';

/** Compares an answer with a configured text. The comparison is loose: "16" equals the number, "true" the boolean. */
export function evaluateShowIf(answer: unknown, operator: ShowIfOperator, value: string): boolean {
  const given = answer as string;
  switch (operator) {
    case 'EQUALS':
      // biome-ignore lint/suspicious/noDoubleEquals: the configured value is always a string, but the answer may have another type.
      return given == (value === 'true' || (value !== 'false' && value));
    case 'LARGER_THAN':
      return given > value;
    case 'SMALLER_THAN':
      return given < value;
    default:
      return false;
  }
}

export function isConditionMet({ Variable, Operator, value }: ShowIfBlock, data: RegistrationData): boolean {
  return evaluateShowIf(data[Variable], Operator, value);
}
