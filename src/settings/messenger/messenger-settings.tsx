/*
 * Shows the messenger settings once the notification record has arrived, and a waiting view until
 * then. The record decides which parts appear: picture warnings, friend events and watchlist
 * events are each left out if their part of the record is missing. Switches for those parts send
 * their changes to the service through the shared mutations. The in-app notification switch is
 * different, as it reads and writes the injected client settings and needs no mutation.
 */
import { useOpenChanges } from '#connection/hooks/use-open-changes.ts';
import { getNotificationSettings, notificationSettingsSubscription } from '#connection/operations/settings.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { $I18n } from '#core/service-ids.ts';
import { AwaitAnswer } from '#ui/feedback/await-answer.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { ListGroup } from '#ui/lists/list-group.tsx';
import { ListItemSeparator } from '#ui/lists/list-item-separator.tsx';
import { SwitchListItem } from '#ui/lists/switch-list-item.tsx';
import { $ClientSettingsService } from '../service-ids.ts';
import { useCurrentRecord } from '../shared/use-current-record.ts';
import { EventNotificationGroupSwitch } from './event-notifications.tsx';
import { messengerSettingsTexts } from './messenger-settings-texts.ts';
import { useNotificationSettingsMutations } from './use-notification-settings-mutations.ts';

/** Settings for the messenger, and for notifications about friends and the watchlist. */
export const MessengerSettingsOverview = createInjectedComponent(
  { name: 'MessengerSettingsOverview', inject: { i18n: $I18n, settings: $ClientSettingsService } },
  function MessengerSettingsOverview({ i18n, settings }) {
    // The record is taken out, and whatever else the hook returns goes unchanged to AwaitAnswer
    // while there is no record.
    const { record, ...awaited } = useCurrentRecord(getNotificationSettings, notificationSettingsSubscription, {
      startWithLast: true,
    });
    // Has to run before the early return below, because React needs the same hooks in the same
    // order on each render. The record can therefore still be undefined here, which is why the
    // access is optional. A change is passed as the altered fields plus the function that sends
    // them.
    const [pictures, sendPictures] = useOpenChanges(record?.sensitiveContentSettings);
    const mutations = useNotificationSettingsMutations();
    // Below this line the record exists, so its parts can be tested one by one.
    if (!record) return <AwaitAnswer {...awaited} />;
    // The separator between the two event groups needs both statuses: with only friendStatus or
    // only watchlistStatus present, a single group is shown without a line. The captions of these
    // groups are handed over as descriptors, unlike the other texts, which are formatted here.
    return (
      <ScrollView size="full" pb="xxxlarge">
        {pictures && (
          <ListGroup title={i18n.format(messengerSettingsTexts.images)}>
            <SwitchListItem
              caption={i18n.format(messengerSettingsTexts.imageWarning)}
              additionalInfo={i18n.format(messengerSettingsTexts.imageWarningInfo)}
              checked={pictures.warnOnSensitiveContent}
              onChange={isOn =>
                sendPictures({ warnOnSensitiveContent: isOn }, () => mutations.setSensitiveContentWarningEnabled(isOn))
              }
            />
          </ListGroup>
        )}
        <ListGroup title={i18n.format(messengerSettingsTexts.notifications)}>
          <SwitchListItem
            caption={i18n.format(messengerSettingsTexts.inAppNotification)}
            additionalInfo={i18n.format(messengerSettingsTexts.inAppNotificationInfo)}
            checked={settings.inappMessengerNotificationEnabled}
            onChange={isOn => settings.setEnableInappMessengerNotifications(isOn)}
          />
        </ListGroup>
        <ListGroup title={i18n.format(messengerSettingsTexts.events)}>
          {record.friendStatus && (
            <EventNotificationGroupSwitch
              type="Friends"
              caption={messengerSettingsTexts.friends}
              status={record.friendStatus}
              updateRemoteEnabled={mutations.setFriendStatusEnabled}
              updateRemoteSettings={mutations.updateFriendStatus}
            />
          )}
          {record.friendStatus && record.watchlistStatus && <ListItemSeparator type="equalPadding" />}
          {record.watchlistStatus && (
            <EventNotificationGroupSwitch
              type="Watchlist"
              caption={messengerSettingsTexts.watchlist}
              status={record.watchlistStatus}
              updateRemoteEnabled={mutations.setWatchlistStatusEnabled}
              updateRemoteSettings={mutations.updateWatchlistStatus}
            />
          )}
        </ListGroup>
      </ScrollView>
    );
  },
);
