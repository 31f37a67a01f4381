/*
 * Draws a main switch for one group of notifications and, below it, a checkbox for each kind of
 * event. Both levels work alike: useOpenChanges lays a change that is being sent over the last
 * known status, and the callbacks from the props send it and report whether it was accepted. The
 * checkboxes depend on the received status, not on the switch, so after switching on they appear
 * once the status says that the group is enabled.
 */
import { useMemo } from 'react';
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import type { NotificationEnabled, NotificationEnabledInput } from '#connection/schema.generated.ts';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { useService } from '#core/container/container-context.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { Checkbox } from '#ui/controls/choice/checkbox.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { messengerSettingsTexts } from './messenger-settings-texts.ts';

/**
 * The name goes into the analytics events as it is, as in Friends_Activated.
 */
export type EventNotificationGroup = 'Friends' | 'Watchlist';
/**
 * Leaves just the settings themselves, so that an option can't name __typename as its field.
 */
type EventOption = Exclude<keyof NotificationEnabledInput, '__typename'>;
type EnabledStatus = Pick<NotificationEnabled, '__typename' | EventOption>;

interface EventNotificationOption {
  readonly field: EventOption;
  readonly label: MessageDescriptor;
  /**
   * Followed by the group and the new state, as in BirthdayFriends_Activated.
   */
  readonly event: string;
  /**
   * When true, the option is left out for the watchlist.
   */
  readonly isForFriendsOnly?: boolean;
}

const options: readonly EventNotificationOption[] = [
  { field: 'notifyBirthday', label: messengerSettingsTexts.birthday, event: 'Birthday' },
  { field: 'notifyTeamJoin', label: messengerSettingsTexts.teamjoin, event: 'Team' },
  { field: 'notifyProfilePictureChange', label: messengerSettingsTexts.newpicture, event: 'NewPhoto' },
  { field: 'notifyCommunityStatusChange', label: messengerSettingsTexts.newstatus, event: 'NewStatus' },
  { field: 'notifyProfileChange', label: messengerSettingsTexts.profilechange, event: 'ProfileChanged' },
  {
    field: 'notifyNicknameChange',
    label: messengerSettingsTexts.nickChange,
    event: 'NickChanged',
    isForFriendsOnly: true,
  },
];

interface EventNotificationGroupSwitchProps {
  type: EventNotificationGroup;
  caption: MessageDescriptor;
  /** The last status received from the service. */
  status: EnabledStatus | { readonly __typename: 'NotificationDisabled' };
  updateRemoteEnabled: (isOn: boolean) => Promise<boolean>;
  updateRemoteSettings: (change: Partial<NotificationEnabledInput>) => Promise<boolean>;
}

/** Switches the notifications about friends or about the watchlist. A change reverts if the service refuses it. */
export function EventNotificationGroupSwitch(props: EventNotificationGroupSwitchProps) {
  const { type, caption, status, updateRemoteEnabled, updateRemoteSettings } = props;
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  // Memoised on status, so that useOpenChanges isn't given a new object on each render.
  const remote = useMemo(() => ({ isOn: status.__typename === 'NotificationEnabled' }), [status]);
  // The received status stands in if useOpenChanges has nothing to show.
  const [{ isOn } = remote, send] = useOpenChanges(remote);
  return (
    <>
      <SwitchListItem
        caption={i18n.format(caption)}
        checked={isOn}
        onChange={isOn => {
          // Logged before the change is sent, so a refused change is counted as well.
          logEvent('Settings_Messenger', `${type}_${isOn ? 'Activated' : 'Deactivated'}`);
          send({ isOn }, () => updateRemoteEnabled(isOn));
        }}
        separator="none"
      />
      {status.__typename === 'NotificationEnabled' && (
        <EventNotificationOptions type={type} status={status} updateRemoteSettings={updateRemoteSettings} />
      )}
    </>
  );
}

interface EventNotificationOptionsProps
  extends Pick<EventNotificationGroupSwitchProps, 'type' | 'updateRemoteSettings'> {
  status: EnabledStatus;
}

function EventNotificationOptions({ type, status, updateRemoteSettings }: EventNotificationOptionsProps) {
  const i18n = useService($I18n);
  const logEvent = useLogEvent();
  // Holds all the flags, so a change to one checkbox leaves the others as received.
  const [shown = status, send] = useOpenChanges(status);
  return (
    <FlexCol px="base" pb="minor">
      {options
        .filter(({ isForFriendsOnly }) => !isForFriendsOnly || type === 'Friends')
        .map(({ field, label, event }) => (
          <Checkbox
            key={field}
            label={i18n.format(label)}
            value={shown[field]}
            onChange={({ value }) => {
              logEvent('Settings_Messenger', `${event}${type}${value ? '_Activated' : '_Deactivated'}`);
              // Just the changed flag is sent: clearing the first checkbox gives { notifyBirthday:
              // false }.
              send({ [field]: value }, () => updateRemoteSettings({ [field]: value }));
            }}
          />
        ))}
    </FlexCol>
  );
}
