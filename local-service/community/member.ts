import type { User } from '#connection/schema.generated.ts';
import { DAY } from './clock.ts';

/** Answered from what the community knows, seen by whoever asks. */
type Answered =
  | '__typename'
  | 'albumPhotos'
  | 'albumProfilePhoto'
  | 'albums'
  | 'albumPhotosUrl'
  | 'canReceiveMessages'
  | 'canReceivePhotoComments'
  | 'canSeeAdminInfo'
  | 'canSendImages'
  | 'conversationId'
  | 'evergreenData'
  | 'friendState'
  | 'hasNicknameHistoryVisible'
  | 'hasSeenProfileAfterFriendshipStarted'
  | 'ignoreState'
  | 'isAllowedByContactFilter'
  | 'isIgnoring'
  | 'isOnWatchlist'
  | 'lockInfo'
  | 'menteeStatus'
  | 'profilePicture'
  | 'profilePictureOverlays'
  | 'readMe';

export type LoginRefusal =
  /** The login form itself says no. */
  | { readonly at: 'form'; readonly reasons: string[]; readonly contact: string; readonly days?: number }
  /** The form lets the member pass, the session doesn't start. */
  | {
      readonly at: 'session';
      readonly message: string;
      readonly lock?: { reason: string; by?: string; days?: number };
    };

/** What the community keeps of a member. Fields of the contract have its names and are answered as they stand. */
export interface Member extends Omit<User, Answered> {
  /** As typed: the profile shows it as a rich text. */
  readMe: string;
  zipCode: string;
  passwordHash: string;
  loginRefusal?: LoginRefusal;
  /** Registered today: nothing is known of their past. */
  isNewcomer: boolean;
  /** Can't be ignored or blocked. */
  isProtected: boolean;
  hasPicture: boolean;
  /** An uploaded picture takes the place of the drawn one. */
  picture?: { readonly type: string; readonly bytes: Uint8Array };
  pictureVersion: number;
  loyalty: { currentLevel: number; state: string; card: string };
  featureFlags: number[];
}

export function createMember(facts: Partial<Member> & Pick<Member, 'id' | 'nick'>, now: number): Member {
  return {
    isAdFree: true,
    isOnline: false,
    currentOnlineChannelName: null,
    latestOnlineChannelName: null,
    lastOnlineTime: String(now),
    murvelAmount: 0,
    gender: 'UNKNOWN',
    city: null,
    zipCode: '',
    distance: null,
    countryEnum: 'GERMANY',
    isReportable: true,
    isAppBot: false,
    authenticityClassification: 'UNKNOWN',
    readMe: '',
    relationshipStatus: 'UNKNOWN',
    sexualOrientation: 'UNKNOWN',
    onlineMinutes: 0,
    isLockedByAutomaticComplaint: false,
    dateOfRegistration: String(now - 400 * DAY),
    status: 'NORMAL',
    supportsMurvelsPhilosophy: true,
    isMurvelsTeamMember: false,
    hasMurvelsPlus: false,
    aliasNicks: [],
    latestClient: 'Web',
    isNewcomer: false,
    isProtected: false,
    hasPicture: true,
    pictureVersion: 1,
    passwordHash: '',
    loyalty: { currentLevel: 0, state: 'OK', card: 'NONE' },
    featureFlags: [],
    ...facts,
  };
}
