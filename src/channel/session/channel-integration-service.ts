/*
 * Starts three connections on construction and ends them on disposal, with no further calls
 * needed. Each gets a function instead of a value, so it reads the channel or state at the time of
 * use and not the one from startup.
 */
import { $GlobalAppsAppViewer } from '#apps/service-ids.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { ScreenService } from '#core/screen/screen-service.ts';
import { $I18n, $ScreenService } from '#core/service-ids.ts';
import { $MessengerService } from '#messenger/service-ids.ts';
import type { AutocompleteProviderService } from '#shell/autocomplete/autocomplete-provider-service.ts';
import { $AutocompleteProviderService, $ViewService } from '#shell/service-ids.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { $SnackbarService } from '#ui/service-ids.ts';
import { $ActiveChannelService } from '../service-ids.ts';
import type { ActiveChannelService } from './active-channel-service.ts';
import { closeAppWithoutChannel } from './close-app-without-channel.ts';
import { mirrorPrivateMessages } from './private-message-mirror.ts';

/** Connects the channel with other features: private messages, apps and mentions. */
export class ChannelIntegrationService {
  static readonly inject = [
    $ActiveChannelService,
    $MessengerService,
    $AutocompleteProviderService,
    $GlobalAppsAppViewer,
    $ViewService,
    $ScreenService,
    $SnackbarService,
    $I18n,
  ] as const;

  readonly dispose = Disposable.fn();

  constructor(
    active: ActiveChannelService,
    messenger: ServiceOf<typeof $MessengerService>,
    autocomplete: AutocompleteProviderService,
    globalApps: ServiceOf<typeof $GlobalAppsAppViewer>,
    views: ViewService,
    screen: ScreenService,
    snackbars: SnackbarService,
    i18n: I18n,
  ) {
    // `activeChannel` stays set after a disconnection, so mirroring still has a channel to refer
    // to then.
    this.dispose.track(mirrorPrivateMessages(messenger, views, () => active.activeChannel));
    // Offers the users of the current channel for completion, or an empty list when there is none.
    this.dispose.track(
      autocomplete.registerUserProvider(() =>
        Array.from(active.activeChannel?.participants.values() ?? [], ({ user }) => user),
      ),
    );
    // Tests the state and not `activeChannel`, because the state is already "active" while the
    // first channel is being joined. Testing the channel would count that time as being without
    // one.
    this.dispose.track(
      closeAppWithoutChannel(() => active.state.kind === 'active', { globalApps, i18n, screen, snackbars, views }),
    );
  }
}
