import type { ErrorMessage } from './configuration.ts';

/** The text for an error of the service; "OTHER" stands for all that have none. */
export function findErrorMessage(key: string, errorMessages: readonly ErrorMessage[]) {
  const withKey = (wanted: string) => errorMessages.find(message => message.key === wanted)?.text;
  return withKey(key) ?? withKey('OTHER');
}
