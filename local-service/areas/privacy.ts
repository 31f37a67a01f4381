/*
 * Holds each member's privacy settings and answers the queries and mutations for them. The first
 * part builds the initial record, and the Privacy type is derived from it, so a new setting is
 * added there. Most mutations go through change, which alters the viewer's stored record in place
 * and then sends the whole record to the viewer. The account deletion request is separate and
 * either opens an app or names an obstacle.
 */
import type { NicknameChangeOptionsInput, PrivacyType } from '#connection/schema.generated.ts';
import { DAY } from '../community/clock.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import type { Resolver, Resolvers } from '../server/executable-schema.ts';
import { given, success } from './answers.ts';

/**
 * The order matters, because createPrivacy derives the initial state from the place. Places 0 to 3
 * are available until 5, 3 and 1 days from now and 1 day ago; the first two are checked, and for
 * Anna the first three can be toggled.
 */
const options = ['showOnTopOfNickList', 'showNickListIcon', 'specialGreeting', 'showNickListEffect'] as const;

/** The privacy settings of all members. */
export const createPrivacy = ({ clock }: Community) =>
  new PerMember(({ nick }: Member) => {
    // The periods count from the moment the member's record is made and do not move afterwards.
    const now = clock.now();
    const nicknameChangeOptions = options.map((option, place) => [
      option,
      // After a change of nick, these options are available for a limited time. For the last one, that time is over.
      {
        checked: place < 2,
        toggleable: nick === 'Anna' && place < 3,
        availableUntil: String(now + (5 - place * 2) * DAY),
      },
    ]);
    return {
      friendsPrivacyType: 'Public' as PrivacyType,
      nicknameChangeOptions: Object.fromEntries(nicknameChangeOptions) as Record<
        (typeof options)[number],
        { checked: boolean; toggleable: boolean; availableUntil: string }
      >,
      nicknameHistory: { checked: true, toggleable: nick !== 'Ben', disabledUntil: String(now + 2 * DAY) },
      adultChannelsVisible: false,
      nsfwSearchEntriesVisible: false,
      adultChannelsShownInLastVisited: true,
    };
  });

export type Privacy = ReturnType<ReturnType<typeof createPrivacy>['of']>;

// biome-ignore lint/suspicious/noExplicitAny: every field has different arguments
const change = (apply: (privacy: Privacy, args: any) => void): Resolver => {
  // The setting is applied before the push, so the event carries the new values. If apply throws,
  // nothing is sent.
  return (_, args, { community, viewer }) => {
    const privacy = community.privacy.of(viewer);
    apply(privacy, args);
    community.pushes.send('privacySettingsChanged', privacy, viewer);
    return success;
  };
};

export const privacyResolvers: Resolvers = {
  UserQuery: {
    privacySettings: (_, _args, { community, viewer }) => community.privacy.of(viewer),
    adultChannelsVisible: (_, _args, { community, viewer }) => community.privacy.of(viewer).adultChannelsVisible,
    nsfwSearchEntriesVisible: (_, _args, { community, viewer }) =>
      community.privacy.of(viewer).nsfwSearchEntriesVisible,
    adultChannelsShownInLastVisited: (_, _args, { community, viewer }) =>
      community.privacy.of(viewer).adultChannelsShownInLastVisited,
  },
  UserMutation: {
    changeFriendsPrivacyType: change((privacy, args: { privacyType: PrivacyType }) => {
      privacy.friendsPrivacyType = args.privacyType;
    }),
    changeNicknameHistoryChecked: change((privacy, { checked }: { checked: boolean }) => {
      privacy.nicknameHistory = { ...privacy.nicknameHistory, checked };
    }),
    changeNicknameChangeOptions: change((privacy, args: { change: NicknameChangeOptionsInput }) => {
      for (const [option, checked] of Object.entries(given(args.change))) {
        // The keys must be names from options. Any other key gives undefined here, and
        // Object.assign then throws. For a known option only checked changes, while its period
        // stays.
        const setting = privacy.nicknameChangeOptions[option as (typeof options)[number]];
        Object.assign(setting, { checked });
      }
    }),
    updateAdultChannelsVisible(_, args: { adultChannelsVisible: boolean }, { community, viewer }) {
      // The argument is copied under its own name, so it must match the field in the record. This
      // mutation bypasses change because its event has its own name and carries just this value.
      Object.assign(community.privacy.of(viewer), args);
      community.pushes.send('adultChannelsVisibleChanged', args, viewer);
      return success;
    },
    updateNsfwSearchEntriesVisible: change((privacy, args: object) => Object.assign(privacy, args)),
    updateAdultChannelsShownInLastVisited: change((privacy, args: object) => Object.assign(privacy, args)),
    openAccountDeletionApp(_, _args, { community, session, viewer }) {
      const obstacles: Record<string, string> = {
        Ben: 'ActivePremiumSubscriptionError',
        Unantastbar: 'SpecialStatusOrRightsError',
        Gero: 'DeletionAlreadyRunningError',
      };
      // For the listed nicks the answer is the error type and no app opens. For others the lookup
      // gives undefined, so the app opens in the requesting session.
      const obstacle = obstacles[viewer.nick];
      if (!obstacle) community.apps.open(viewer, 'AccountDeletionApp', session);
      return { __typename: obstacle ?? 'Success' };
    },
  },
  User: {
    // Depends on the setting of the member being looked at, not the viewer's, and needs at least
    // one former nick.
    hasNicknameHistoryVisible: (member: Member, _args, { community }) =>
      member.aliasNicks.length > 0 && community.privacy.of(member).nicknameHistory.checked,
  },
};
