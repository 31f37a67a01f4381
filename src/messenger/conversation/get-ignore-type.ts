/*
 * Reduces a partner's flags to one reason, where the order of the checks decides if several apply.
 */
import type { Partner } from '../cache/use-partner.ts';

export type IgnoreType =
  | 'automaticComplaintWithButton'
  | 'automaticComplaintWithoutButton'
  | 'block'
  | 'ignore'
  | 'privateIgnore'
  | 'receiver'
  | 'contactFilter';

const ignoreTypes = { BLOCK: 'block', IGNORE: 'ignore', PRIVATE_IGNORE: 'privateIgnore', NONE: undefined } as const;

/** Returns the reason why the conversation can't be continued. Undefined if it can. */
export function getIgnoreType(partner: Partner): IgnoreType | undefined {
  if (partner.isLockedByAutomaticComplaint) {
    return partner.automaticComplaintCommand ? 'automaticComplaintWithButton' : 'automaticComplaintWithoutButton';
  }
  // `NONE` yields undefined, so the later checks run. `IGNORE` yields 'ignore' even if
  // `isIgnoring` is true as well.
  const ownIgnoreType = ignoreTypes[partner.ignoreState];
  if (ownIgnoreType) return ownIgnoreType;
  if (partner.isIgnoring) return 'receiver';
  return partner.isAllowedByContactFilter ? undefined : 'contactFilter';
}
