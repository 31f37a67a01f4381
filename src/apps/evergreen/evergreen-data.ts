/** Whether the member is about to lose points, or a level, of the loyalty system. */
type LoyaltyState = 'OK' | 'POINT_LOSS' | 'LEVEL_LOSS';

interface LoyaltyStatus {
  /** 0 to 8. */
  readonly currentLevel: number;
  readonly state: LoyaltyState;
  /** What the dashboard tells about the loyalty system. */
  readonly card: 'NONE' | 'COLLECT_LEVEL' | 'LEVEL_LOSS' | 'POINT_LOSS' | 'ONBOARDING';
}

/** What every app knows about the member without asking. What else the service adds goes on to the apps unread. */
export interface EvergreenData {
  readonly loyalty: LoyaltyStatus;
  readonly user: { readonly nick: string; readonly murvelAmount: number };
}

export const emptyEvergreenData: EvergreenData = {
  loyalty: { currentLevel: 0, state: 'OK', card: 'NONE' },
  user: { nick: '', murvelAmount: 0 },
};
