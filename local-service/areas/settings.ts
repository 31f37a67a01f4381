/*
 * Keeps four settings records for each member, and resolves the queries and mutations that read
 * and change them. A successful mutation changes the viewer's record first and then pushes the new
 * state to that member, so that pushes and later queries agree. The client settings are replaced
 * as a whole. The other three records are modified in place, which works because `PerMember.of`
 * returns the stored object itself. The check of a sender reads the same contact filter record
 * that the mutation edits.
 */
import type {
  ClientSettings,
  ClientUpdateSettings,
  ContactFilterSettingsInput,
  ContactFilterSettingsWithConstraints,
  NotificationEnabledInput,
  SendMessageFilterReason,
  TanEnabledInput,
} from '#connection/schema.generated.ts';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import { PerMember } from '../community/per-member.ts';
import { clientSettingsOf, contactFilterOf, notificationsOf, tanOf } from '../seed/settings.ts';
import type { RequestContext, Resolver, Resolvers } from '../server/executable-schema.ts';
import { given, success } from './answers.ts';

export class Settings {
  readonly client = new PerMember<ClientSettings>(clientSettingsOf);
  readonly contactFilter = new PerMember<ContactFilterSettingsWithConstraints>(contactFilterOf);
  readonly notifications = new PerMember(notificationsOf);
  readonly tan = new PerMember(tanOf);

  /** Returns the reason why the receiver's contact filter blocks the sender. Undefined if it doesn't. */
  filterReason(sender: Member, receiver: Member): SendMessageFilterReason | undefined {
    const filter = this.contactFilter.of(receiver).settings;
    // A sender of unknown age counts as exactly `minAge`, so the lower limit never blocks them:
    // with a filter from 18 to 30, they are treated as 18.
    const age = sender.age ?? filter.minAge;
    // Comes before all other checks, so these senders get through even without a picture or with
    // an age outside the range.
    if (sender.isAppBot || (filter.alwaysAllowRarizad && sender.status === 'VIVOZA')) return undefined;
    // The first check that fails decides the reason. A sender without a picture who is also too
    // old gets NO_PROFILE_PICTURE, not WRONG_AGE.
    if (filter.profilePhotoRequired && !sender.hasPicture) return 'NO_PROFILE_PICTURE';
    if (filter.allowedGender !== 'ALL' && filter.allowedGender !== sender.gender) return 'WRONG_GENDER';
    // Both limits are inclusive: with 18 to 30, senders aged 18 and 30 pass, 17 and 31 don't.
    if (age < filter.minAge || age > filter.maxAge) return 'WRONG_AGE';
    const isKnown = sender.authenticityClassification.endsWith('TRUSTED');
    return filter.onlyVerifiedMembers && !isKnown ? 'NO_VERIFICATION' : undefined;
  }
}

/**
 * Merges a partial change into a new object and leaves the old settings untouched, so the caller
 * has to store the result. The three fields taken out here are wrapped differently in the input
 * than in the settings and can't simply be spread.
 */
function changed(settings: ClientSettings, change: ClientUpdateSettings): ClientSettings {
  const { contactListTabs, macroBoxQuickAccessEntries, macroBoxInteractionEntries, ...rest } = given(change);
  // Whether a tab can be toggled is decided by the stored settings, not by the client. A tab
  // stored with `toggleable: false` keeps it, and a tab that isn't stored yet gets true.
  const isToggleable = (wanted: string) =>
    settings.contactListTabs?.tabs.find(({ tab }) => tab === wanted)?.toggleable ?? true;
  // Later spreads win over earlier ones. A list that is missing from the change spreads nothing
  // and keeps its stored value, whereas an empty list of entries replaces the stored one.
  return {
    ...settings,
    ...rest,
    ...(contactListTabs && {
      contactListTabs: { tabs: contactListTabs.tabs.map(tab => ({ ...tab, toggleable: isToggleable(tab.tab) })) },
    }),
    ...(macroBoxQuickAccessEntries && { macroBoxQuickAccessEntries: macroBoxQuickAccessEntries.entries }),
    ...(macroBoxInteractionEntries && { macroBoxInteractionEntries: macroBoxInteractionEntries.entries }),
  } as ClientSettings;
}

/**
 * Changes the client settings, and sends them to all of the member's clients, including the one that made the change.
 */
export function updateClientSettings({ pushes, settings }: Community, member: Member, change: ClientUpdateSettings) {
  const updated = changed(settings.client.of(member), change);
  settings.client.set(member, updated);
  pushes.send('clientSettingsEvent', { __typename: 'ClientSettingsChanged', settings: updated }, member);
  // Depends on the field being in the change, not on a different value: sending the current filter
  // type again pushes this second event as well.
  if (change.conversationListFilterType) {
    pushes.send('messengerEvent', { __typename: 'MessengerSettingsChanged', settings: updated }, member);
  }
  return updated;
}

type Notifications = ReturnType<typeof notificationsOf>;

/**
 * Builds a resolver from a function that returns only the groups to change. The merge is shallow
 * and replaces a group as a whole, so the function must copy the fields of the group that should
 * survive.
 */
const changeNotifications =
  (change: (current: Notifications, args: { status: NotificationEnabledInput }) => Partial<Notifications>): Resolver =>
  (_, args, { community: { pushes, settings }, viewer }) => {
    const current = settings.notifications.of(viewer);
    // Writes into the stored record, so no `set` is needed.
    Object.assign(current, change(current, args));
    // Sends the complete record, including the groups that haven't changed.
    pushes.send('notificationSettingsEvent', { __typename: 'NotificationSettingsChanged', ...current }, viewer);
    return success;
  };

/**
 * Only `__typename` tells whether a group is on. The other fields stay in the record while it is
 * off, and are still there when it is switched on again.
 */
const switchGroup = (group: 'friendStatus' | 'watchlistStatus', isOn: boolean) =>
  changeNotifications(current => ({
    [group]: { ...current[group], __typename: isOn ? 'NotificationEnabled' : 'NotificationDisabled' },
  }));

/**
 * Fields that the input doesn't mention keep their stored value.
 */
const changeGroup = (group: 'friendStatus' | 'watchlistStatus') =>
  changeNotifications((current, { status }) => ({ [group]: { ...current[group], ...given(status) } }));

/** The new status is sent a moment after the answer, as if a text message had to be sent first. */
const changeTan =
  (change: (args: { status: TanEnabledInput }) => object): Resolver =>
  (_, args, { community, viewer }: RequestContext) => {
    // `status` is the stored record, not a copy. Queries see the change at once, and the delayed
    // push sends whatever the record contains by then: if TAN is enabled and disabled again within
    // 300 ms, both pushes say TanDisabled.
    const status = Object.assign(community.settings.tan.of(viewer), change(args));
    community.later(300, () => community.pushes.send('tanStatusChanged', status, viewer));
    return success;
  };

/**
 * Has a name of its own because `enableTan` calls it only after checking the phone number.
 */
const switchTanOn = changeTan(() => ({ __typename: 'TanEnabled' }));

/**
 * Each resolver works on the record of `viewer`. No argument can select another member.
 */
export const settingsResolvers: Resolvers = {
  ClientSettingsQuery: {
    settings: (_, _args, { community, viewer }) => community.settings.client.of(viewer),
  },
  ClientSettingsMutation: {
    updateSettings: (_, args: { settings: ClientUpdateSettings }, { community, viewer }) => ({
      settings: updateClientSettings(community, viewer, args.settings),
    }),
  },
  MessengerQuery: {
    contactFilterSettings: (_, _args, { community, viewer }) => community.settings.contactFilter.of(viewer),
  },
  MessengerMutation: {
    editContactFilterSettings(_, { newSettings }: { newSettings: ContactFilterSettingsInput }, { community, viewer }) {
      const filter = community.settings.contactFilter.of(viewer);
      const { minAge, maxAge } = filter.constraints;
      // The whole change is refused if one limit is outside the constraints. With constraints from
      // 16 to 99, a wish for 15 to 40 returns the error, and nothing is stored or pushed.
      if (newSettings.minAge < minAge || newSettings.maxAge > maxAge) return { error: 'AGE_OUT_OF_RANGE' };
      // Replaces only `settings` within the stored record. The constraints stay, as do settings
      // that the input leaves out.
      filter.settings = { ...filter.settings, ...newSettings };
      const event = { __typename: 'ContactFilterSettingsChanged', settings: filter.settings };
      community.pushes.send('contactFilterSettingsEvent', event, viewer);
      return { error: null };
    },
  },
  NotificationSettingsQuery: {
    friendStatus: (_, _args, { community, viewer }) => community.settings.notifications.of(viewer).friendStatus,
    watchlistStatus: (_, _args, { community, viewer }) => community.settings.notifications.of(viewer).watchlistStatus,
    sensitiveContentSettings: (_, _args, { community, viewer }) =>
      community.settings.notifications.of(viewer).sensitiveContentSettings,
  },
  NotificationSettingsMutation: {
    enableFriendNotification: switchGroup('friendStatus', true),
    disableFriendNotification: switchGroup('friendStatus', false),
    updateFriendNotificationEnabledStatus: changeGroup('friendStatus'),
    enableWatchlistNotification: switchGroup('watchlistStatus', true),
    disableWatchlistNotification: switchGroup('watchlistStatus', false),
    updateWatchlistNotificationEnabledStatus: changeGroup('watchlistStatus'),
    enableSensitiveContentWarning: changeNotifications(() => ({
      sensitiveContentSettings: { warnOnSensitiveContent: true },
    })),
    disableSensitiveContentWarning: changeNotifications(() => ({
      sensitiveContentSettings: { warnOnSensitiveContent: false },
    })),
  },
  TanQuery: {
    status: (_, _args, { community, viewer }) => community.settings.tan.of(viewer),
  },
  TanMutation: {
    /** The codes are sent by text message, so a verified phone number is required. */
    enableTan: (parent, args, context) =>
      context.viewer.verifiedPhoneNumber ? switchTanOn(parent, args, context) : { __typename: 'InternalError' },
    disableTan: changeTan(() => ({ __typename: 'TanDisabled' })),
    updateTanEnabledStatus: changeTan(({ status }) => given(status)),
  },
};
