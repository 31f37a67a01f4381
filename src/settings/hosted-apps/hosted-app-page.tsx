import { $SystemAppService } from '#apps/service-ids.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { settingsNavigation } from '../settings-router.ts';

/** An event sent by an app's page. All fields except the type are unchecked. */
export interface HostedAppEvent {
  readonly type?: unknown;
  readonly [field: string]: unknown;
}

interface HostedAppPageProps {
  appId: string;
  /** Opens the app instead of its default command. */
  command?: string;
  onEvent?: (event: HostedAppEvent) => void;
}

/** A settings page that shows an app of the service. Closing the app returns to the previous page. */
export function HostedAppPage({ appId, command, onEvent }: HostedAppPageProps) {
  const { pop } = settingsNavigation.useRouter();
  return (
    <LoadService service={$SystemAppService} loading={ScreenPlaceholder}>
      {({ GenericSystemApp }) => (
        <GenericSystemApp
          appId={appId}
          viewType="subpath"
          customSlashCommand={command}
          onAppClose={pop}
          onAppEvent={onEvent}
        />
      )}
    </LoadService>
  );
}
