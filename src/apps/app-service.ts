import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { appEvents } from '#connection/operations/apps.ts';
import { $AuthenticatedClientService } from '#connection/service-ids.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { declareMessage } from '#core/i18n/message-descriptor.ts';
import type { MessageFormatProvider } from '#core/i18n/message-format-provider.ts';
import { $I18n, $MessageFormatProvider } from '#core/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import appsPicture from '#ui/pictures/download/benefit-all-features.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { appsTexts } from './apps-texts.ts';
import type { EvergreenData } from './evergreen/evergreen-data.ts';

const opensSoon = declareMessage({ id: 'apps.opens-soon.text' });
const opensSoonSubtext = declareMessage({ id: 'apps.opens-soon.subtext' });

interface AppViewer {
  getAllApps(): readonly { updateEvergreenData(data: EvergreenData): void }[];
}

/** Hears which apps the service opens. None can be shown yet, so the member is told. */
export class AppService {
  static readonly inject = [$AuthenticatedClientService, $MessageFormatProvider, $I18n, $SnackbarService] as const;

  readonly dispose = Disposable.fn();

  readonly appViewers: readonly AppViewer[] = [];

  constructor(
    { currentMv3Client }: AuthenticatedClientService,
    formats: MessageFormatProvider,
    i18n: I18n,
    snackbars: SnackbarService,
  ) {
    formats.registerFormatProvider(appsTexts);
    this.dispose.track(
      currentMv3Client.subscribeToPrimaryData(
        appEvents,
        {},
        {
          next: event => {
            if (event.__typename !== 'AppOpenEvent' || event.channelName) return;
            snackbars.showSnackbar({
              type: 'appOpensSoon',
              text: i18n.format(opensSoon),
              subtext: i18n.format(opensSoonSubtext),
              adornment: appsPicture,
            });
          },
        },
      ),
    );
  }
}
