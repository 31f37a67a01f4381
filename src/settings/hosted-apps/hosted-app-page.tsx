import { $SystemAppService } from '#apps/service-ids.ts';
import { LoadService } from '#core/modules/load-service.tsx';
import { ScreenPlaceholder } from '#ui/feedback/screen-placeholder.tsx';
import { useRouter } from '../settings-router.ts';

/** What the page of an app reports. All but the type is unchecked. */
export interface HostedAppEvent {
  readonly type?: unknown;
  readonly [field: string]: unknown;
}

interface HostedAppPageProps {
  appId: string;
  /** Opens the app in place of the usual command. */
  command?: string;
  onEvent?: (event: HostedAppEvent) => void;
}

/** A page of the settings that an app of the service fills. When the app closes, the page before it is there again. */
export function HostedAppPage({ appId, command, onEvent }: HostedAppPageProps) {
  const { pop } = useRouter();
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
