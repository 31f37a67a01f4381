import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { getChannelName } from '#connection/operations/channel.ts';
import type { ChannelJoinErrorFragment } from '#connection/operations/fragments/channels.generated.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { OverlayService } from '#shell/overlays/overlay-service.ts';
import type { ViewService } from '#shell/views/view-service.ts';
import type { ActiveChannelService } from '../session/active-channel-service.ts';
import { AdultChannelDialog } from './adult-channel-dialog.tsx';
import { cannotJoinMessage } from './cannot-join-message.ts';
import type { Join, JoinFailure, JoinPass } from './join.ts';
import { showJoinErrorModal, showOtherChannels } from './join-error-modal.ts';
import { JoinProtectedChannelDialog } from './join-protected-channel-dialog.tsx';

interface Services {
  readonly active: ActiveChannelService;
  readonly connection: AuthenticatedClientService;
  readonly i18n: I18n;
  readonly overlays: OverlayService;
  readonly views: ViewService;
  /** Joins a channel and shows a dialog if that fails. */
  readonly join: (join: Join) => Promise<boolean>;
  /** Joins a channel and resolves to the error without showing it. */
  readonly enter: (join: Join, pass: JoinPass) => Promise<JoinFailure | undefined>;
}

/** The dialogs for a join that was refused. */
export class JoinDialogs {
  constructor(private readonly services: Services) {}

  /** Resolves when the dialog has been closed and a repeated join has finished. */
  async explain(error: ChannelJoinErrorFragment, join: Join | undefined): Promise<void> {
    const { i18n } = this.services;
    const name = join && (join.channelName || (await this.fetchName(join.channelId)));
    if (!name) return showJoinErrorModal(this.services, cannotJoinMessage(i18n, error), true);
    if (error.type === 'INCORRECT_PASSWORD') return this.askForPassword(join, true);
    // Prevents an endless loop if the service asks for a confirmation again.
    if (error.type === 'NO_CONFIRMATION_GIVEN' && !join.isConfirmed) return this.askForConfirmation(join, name);
    return showJoinErrorModal(this.services, cannotJoinMessage(i18n, error, name), join.redirectOnFail ?? false);
  }

  async askForPassword(join: Join, offersOthers = false): Promise<void> {
    const { enter, overlays } = this.services;
    const dialog = (
      <JoinProtectedChannelDialog
        retryWithPassword={password => enter({ ...join, redirectOnSuccess: true }, { password })}
        onCancel={() => offersOthers && showOtherChannels(this.services)}
      />
    );
    await overlays.showOverlay({ view: dialog }).onClosed;
  }

  /** Called when the service has moved the member to a channel for adults. */
  warnOfAdultChannel(onCancel: () => void): void {
    const dialog = <AdultChannelDialog blurBackdrop onAccept={() => {}} onCancel={onCancel} />;
    this.services.overlays.showOverlay({ view: dialog, keepOnLocationChange: true });
  }

  private async askForConfirmation(join: Join, name: string): Promise<void> {
    const { active, overlays } = this.services;
    const confirm = (redirectOnSuccess?: boolean) => {
      active.markChannelAsVisited(name);
      return this.services.join({
        send: pass => join.send({ ...pass, confirmed: true }),
        channelId: join.channelId,
        channelName: name,
        redirectOnSuccess,
        redirectOnFail: true,
        isConfirmed: true,
      });
    };
    let repetition: Promise<unknown> | undefined;
    // Confirmed automatically, so the channel is only opened if the join asked for it.
    if (active.hasChannelBeenVisited(name)) repetition = confirm(join.redirectOnSuccess);
    else {
      const onAccept = () => {
        repetition = confirm(true);
      };
      const onCancel = () => {
        if (!active.activeChannel) showOtherChannels(this.services);
      };
      await overlays.showOverlay({ view: <AdultChannelDialog onAccept={onAccept} onCancel={onCancel} /> }).onClosed;
    }
    await repetition;
  }

  private async fetchName(channelId: string | undefined): Promise<string | undefined> {
    if (!channelId) return undefined;
    const { currentMv3Client } = this.services.connection;
    const result = await currentMv3Client.queryWithResultPromise(getChannelName, { channelId });
    return result.isOk() ? result.value?.name : undefined;
  }
}
