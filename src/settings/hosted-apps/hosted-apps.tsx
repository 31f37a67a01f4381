/*
 * Wraps apps of the service as settings pages, most of them by an app id and a slash command.
 * Route parameters fill in the argument of a command, and events from the limits app lead on to
 * the transfer history.
 */
import { $SystemAppService } from '#apps/service-ids.ts';
import { $UserService } from '#connection/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { settingsNavigation } from '../settings-router.ts';
import { type HostedAppEvent, HostedAppPage } from './hosted-app-page.tsx';

/** Limits how many Murvels others may take from the member, in one channel or in all. */
export function MurvelAccessSettings() {
  // Without a channel the command has no name after it.
  const { channelName = '' } = settingsNavigation.useParams('MurvelAccessSettings') ?? {};
  const navigate = settingsNavigation.useNavigate();
  const handleEvent = ({ type, channelName: shown }: HostedAppEvent) => {
    // No parameters are passed, so the history falls back to the member's own nick.
    if (type === 'showAllTransactions') navigate('MurvelTransferHistory');
    if (type !== 'showChannelTransactions') return;
    // Event fields are unchecked, so a channelName that isn't a string is dropped and the history
    // shows the member's own account.
    navigate('MurvelTransferHistory', { params: typeof shown === 'string' ? { channelName: shown } : {} });
  };
  return (
    <HostedAppPage appId="ChannelLimitSettingsApp" command={`/murvelzugriff2 ${channelName}`} onEvent={handleEvent} />
  );
}

/** Lists the transfers of a channel, or those of the member's own account. */
export function MurvelTransferHistory() {
  const { channelName } = settingsNavigation.useParams('MurvelTransferHistory') ?? {};
  const users = useService($UserService);
  const subject = channelName ?? users.currentUser?.nick ?? '';
  return <HostedAppPage appId="TransferHistoryApp" command={`/murveltransfers ${subject}`} />;
}

export function SubscriptionsSettings() {
  return <HostedAppPage appId="CancelAbosApp" command="/cancelAbos" />;
}

/**
 * Loads the service itself instead of using HostedAppPage, because this app has its own host
 * component, which gets no app id or command.
 */
export function NicknameChangeSettings() {
  const { pop } = settingsNavigation.useRouter();
  return (
    <LoadService service={$SystemAppService} loading={ScreenPlaceholder}>
      {({ NickSwitchAppHost }) => <NickSwitchAppHost onAppClose={pop} />}
    </LoadService>
  );
}
