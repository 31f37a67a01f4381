import {
  ChannelCategoryType,
  type ClientSettings,
  type ContactFilterSettingsWithConstraints,
  ContactListType,
} from '#connection/schema.generated.ts';
import type { Member } from '../community/member.ts';

const quickAccess = ['murvel', 'ignore', 'report'];
/** The first two were replaced by the third, but old settings still contain them. */
const oldQuickAccess = ['conversation', 'openProfile', ...quickAccess];
const interactions = [
  ...['kiss', 'happy', 'snuggle', 'tickle', 'dance', 'sorry', 'comfort', 'sulk', 'complain', 'trick', 'cake', 'splash'],
  ...['kick', 'slap', 'love', 'flirt', 'massage', 'romantic', 'frenchkiss', 'secretkiss'],
  // Unknown to the client, which therefore shows the id.
  'highfive',
];

export const clientSettingsOf = ({ isNewcomer, nick }: Member): ClientSettings => ({
  __typename: 'ClientSettings',
  conversationListFilterType: 'ALL_MESSAGES',
  initialJoinBehavior: isNewcomer ? 'DISABLED_UNTIL_JOIN' : 'ENABLED',
  enabledSoundEvents: ['Global', 'FriendRequestAccepted', 'NewMessageReceived'],
  mentorBarExtended: true,
  contactListTabs: {
    __typename: 'ContactListTabs',
    tabs: Object.values(ContactListType).map(tab => ({
      __typename: 'ContactListTab',
      tab,
      active: true,
      toggleable: tab !== 'FRIENDS',
    })),
  },
  privateMessageReplyBehavior: 'MESSENGER',
  macroBoxQuickAccessEntries: (nick === 'Ben' ? oldQuickAccess : quickAccess).map(id => ({
    __typename: 'MacroBoxSettingsEntry',
    id,
    active: true,
  })),
  macroBoxInteractionEntries: interactions.map((id, place) => ({
    __typename: 'MacroBoxSettingsEntry',
    id,
    active: place < 12,
  })),
  macroBoxEnabled: true,
  channelListCategories: {
    __typename: 'ChannelListCategories',
    categories: Object.values(ChannelCategoryType).map(category => ({
      __typename: 'ChannelListCategorySetting',
      category,
      active: category !== 'EROTIC',
    })),
  },
  navIconSlot: null,
});

export const contactFilterOf = ({ age, status }: Member): ContactFilterSettingsWithConstraints => {
  const isMinor = (age ?? 18) < 18;
  const mayChoose = status !== 'NORMAL' && (!isMinor || status !== 'FAMILY');
  const [minAge, maxAge] = isMinor ? [14, mayChoose ? 99 : 20] : [16, 99];
  return {
    __typename: 'ContactFilterSettingsWithConstraints',
    settings: {
      __typename: 'ContactFilterSettings',
      allowedGender: 'ALL',
      minAge,
      maxAge,
      profilePhotoRequired: false,
      alwaysAllowRarizad: true,
      enableMessageSmoothing: true,
      onlyVerifiedMembers: false,
    },
    constraints: {
      __typename: 'ContactFilterConstraints',
      minAge,
      maxAge,
      contactFilterAgeRangeBlock: (age ?? 18) < 16,
    },
  };
};

export const notificationsOf = () => {
  const notified = {
    __typename: 'NotificationEnabled',
    notifyBirthday: true,
    notifyCommunityStatusChange: true,
    notifyProfileChange: false,
    notifyProfilePictureChange: true,
    notifyTeamJoin: false,
    notifyNicknameChange: true,
  };
  return {
    friendStatus: notified,
    watchlistStatus: { ...notified, __typename: 'NotificationDisabled' },
    sensitiveContentSettings: { warnOnSensitiveContent: true },
  };
};

export const tanOf = ({ nick }: Member) => ({
  __typename: nick === 'Ben' ? 'TanEnabled' : 'TanDisabled',
  confirmMobileNumberChange: true,
  confirmEmailChange: true,
  confirmPasswordChange: true,
  confirmSmileyTrade: false,
  confirmSmileyCodeUse: false,
  confirmMurvelTransfer: true,
  confirmMurvelTransferAmount: 500,
  confirmNickSwitch: true,
});
