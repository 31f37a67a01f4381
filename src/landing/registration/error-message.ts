import type { ErrorMessage } from './configuration.ts';

/** Returns the text for an error of the service. Errors without their own text use that of "OTHER". */
export function findErrorMessage(key: string, errorMessages: readonly ErrorMessage[]) {
  const withKey = (wanted: string) => errorMessages.find(message => message.key === wanted)?.text;
  return withKey(key) ?? withKey('OTHER');
}
