import type { User } from '#connection/schema.generated.ts';
import { DAY } from './clock.ts';

/** Fields that aren't stored in the record, because their resolvers compute them for each viewer. */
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
  /** The login form rejects the member. */
  | { readonly at: 'form'; readonly reasons: string[]; readonly contact: string; readonly days?: number }
  /** The login form accepts the member, but no session is created. */
  | {
      readonly at: 'session';
      readonly message: string;
      readonly lock?: { reason: string; by?: string; days?: number };
    };

/** The stored data of a member. Fields with the same name as in the contract are returned unchanged. */
export interface Member extends Omit<User, Answered> {
  /** The text as it was typed. The profile shows it as formatted text. */
  readMe: string;
  zipCode: string;
  passwordHash: string;
  loginRefusal?: LoginRefusal;
  /** True if the member has registered today and has no history yet. */
  isNewcomer: boolean;
  /** True if the member can't be ignored or blocked. */
  isProtected: boolean;
  hasPicture: boolean;
  /** An uploaded picture, shown instead of the generated one. */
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
