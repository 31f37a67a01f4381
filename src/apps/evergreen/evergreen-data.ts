/** Tells whether the member is about to lose points or a level of the loyalty system. */
type LoyaltyState = 'OK' | 'POINT_LOSS' | 'LEVEL_LOSS';

interface LoyaltyStatus {
  /** From 0 to 8. */
  readonly currentLevel: number;
  readonly state: LoyaltyState;
  /** The card about the loyalty system on the dashboard. */
  readonly card: 'NONE' | 'COLLECT_LEVEL' | 'LEVEL_LOSS' | 'POINT_LOSS' | 'ONBOARDING';
}

/** The data about the member that every app receives. Fields unknown to the client are passed on unchanged. */
export interface EvergreenData {
  readonly loyalty: LoyaltyStatus;
  readonly user: { readonly nick: string; readonly murvelAmount: number };
}

export const emptyEvergreenData: EvergreenData = {
  loyalty: { currentLevel: 0, state: 'OK', card: 'NONE' },
  user: { nick: '', murvelAmount: 0 },
};
