/*
 * Defines the dashboard tips as data: for each tip an action on a set of targets and, where
 * needed, a condition on the member's situation. Situation and targets are passed in by the
 * caller, so the rules import nothing but types and view ids. The tip ids are derived from the
 * keys of the rule table, and the exported list joins each key and its rule into one object, in
 * the order of the table.
 */
import {
  type $EvergreenDataService,
  engagementViewId,
  globalAppsViewId,
  smileyTradeViewId,
} from '#apps/service-ids.ts';
import type { CurrentUser } from '#connection/user/user-service.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import type { ViewId } from '#core/modules/view-id.ts';
import { picoraViewId } from '#engagement/picora/service-ids.ts';
import { type SettingsPath, settingsViewId } from '#settings/service-ids.ts';

/** The data that determines which tips are useful for the member. */
export interface TipSituation {
  readonly user: Pick<CurrentUser, 'age' | 'dateOfRegistration' | 'murvelAmount' | 'profilePicture'>;
  readonly isHappyHour: boolean;
  readonly loyaltyCard: ServiceOf<typeof $EvergreenDataService>['data']['loyalty']['card'];
  readonly isPushUndecided: boolean;
  /** Number of finished quests whose rewards haven't been collected. */
  readonly waitingRewards: number;
}

/** The actions that tips can start. */
export interface TipTargets {
  readonly runCommand: (command: string, parameter?: string) => void;
  readonly openView: (view: ViewId) => void;
  readonly openSettings: (path: SettingsPath) => void;
  readonly joinChannel: (name: string) => void;
  readonly editProfile: () => void;
  readonly uploadPicture: () => void;
  readonly askForPush: () => void;
}

/**
 * A tip without its id, which comes from the key in the table.
 */
interface TipRule {
  /** Shows the tip again after the next login, for as long as it is due. */
  readonly repeating?: boolean;
  /** Whether the tip is useful at the moment. If undefined, it always is. */
  readonly isDue?: (situation: TipSituation) => boolean;
  readonly follow: (targets: TipTargets) => void;
}

/**
 * 24 × 60 × 60 × 1000. The check below needs more than this, so a member who registered exactly
 * one day ago doesn't qualify yet. A missing registration date counts as now and a missing age as
 * 0, so neither qualifies.
 */
const DAY_MS = 86_400_000;

/** The large games are only offered to adults who registered more than a day ago. */
const isSettledAdult = ({ user: { age, dateOfRegistration } }: TipSituation) =>
  (age ?? 0) >= 18 && Date.now() - Number(dateOfRegistration ?? Date.now()) > DAY_MS;

/**
 * The order matters: tips are offered from the top, and Object.entries keeps the order of these
 * keys. With satisfies, each rule is checked against TipRule while the exact keys survive for
 * DashboardTipId; a type annotation would reduce them to string. A new key also needs an entry in
 * the table of looks, or the code won't compile.
 */
const rules = {
  runningHappyHour: {
    repeating: true,
    isDue: ({ isHappyHour }) => isHappyHour,
    follow: to => to.runCommand('/buymurvel'),
  },
  loyaltySystemLevelLossWarning: {
    repeating: true,
    // The card has one value at a time, so at most one of the four loyalty tips is due.
    isDue: ({ loyaltyCard }) => loyaltyCard === 'LEVEL_LOSS',
    follow: to => to.runCommand('buymurvel sid~LoyaltySystemCard'),
  },
  loyaltySystemPointLossWarning: {
    repeating: true,
    isDue: ({ loyaltyCard }) => loyaltyCard === 'POINT_LOSS',
    follow: to => to.runCommand('buymurvel sid~LoyaltySystemCard'),
  },
  loyaltySystemLevelUpHint: {
    repeating: true,
    isDue: ({ loyaltyCard }) => loyaltyCard === 'COLLECT_LEVEL',
    follow: to => to.runCommand('loyaltySystem', 'open'),
  },
  uploadProfilePhoto: {
    repeating: true,
    isDue: ({ user }) => !user.profilePicture.exists,
    follow: to => to.uploadPicture(),
  },
  openQuests: { follow: to => to.openView(engagementViewId) },
  completeProfile: { follow: to => to.editProfile() },
  openSettings: { follow: to => to.openView(settingsViewId) },
  picoraIntro: { follow: to => to.openView(picoraViewId) },
  enterQuorvan: { isDue: isSettledAdult, follow: to => to.joinChannel('Quorvan') },
  tryLoyaltySystem: {
    isDue: ({ loyaltyCard }) => loyaltyCard === 'ONBOARDING',
    follow: to => to.runCommand('loyaltySystem', 'open'),
  },
  playTrovania: { follow: to => to.runCommand('/trovania') },
  enterPellix: { isDue: isSettledAdult, follow: to => to.joinChannel('Pellix') },
  allowNotifications: { isDue: ({ isPushUndecided }) => isPushUndecided, follow: to => to.askForPush() },
  openAppsAndGames: { follow: to => to.openView(globalAppsViewId) },
  lowMurvel: {
    repeating: true,
    // An unknown balance has to be ruled out first, because null would compare like 0 and count as
    // low. A balance of 9 is due, 10 isn't.
    isDue: ({ user: { murvelAmount } }) => murvelAmount !== null && murvelAmount < 10,
    follow: to => to.runCommand('/buymurvel'),
  },
  openSmileyExchange: { follow: to => to.openView(smileyTradeViewId) },
  pickUpCompletedQuest: {
    repeating: true,
    isDue: ({ waitingRewards }) => waitingRewards > 0,
    follow: to => to.openView(engagementViewId),
  },
  openContactFilter: { follow: to => to.openSettings('ContactFilterSettings') },
  changeMessageDesign: { follow: to => to.openSettings('ChannelSettings') },
  changeAccentColor: { follow: to => to.openSettings('DisplaySettings') },
  changeDynamicNavSlot: { follow: to => to.openSettings('DisplaySettings') },
  changeTheme: { follow: to => to.openSettings('DisplaySettings') },
  changeTextSize: { follow: to => to.openSettings('ChannelSettings') },
} satisfies Readonly<Record<string, TipRule>>;

export type DashboardTipId = keyof typeof rules;

export interface DashboardTip extends TipRule {
  readonly id: DashboardTipId;
}

/** All tips, most important first. */
export const dashboardTips: readonly DashboardTip[] = Object.entries<TipRule>(rules).map(([id, rule]) => ({
  id: id as DashboardTipId,
  ...rule,
}));
