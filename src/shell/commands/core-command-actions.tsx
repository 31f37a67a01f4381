import type { AuthenticatedClientService } from '#connection/client/authenticated-client-service.ts';
import { revertSilenceApp, silenceApp } from '#connection/operations/apps.ts';
import { authAsTolvarUrl, photoVerifyUrl } from '#connection/operations/session.ts';
import { openInNewWindow } from '#core/environment/open-in-new-window.ts';
import type { Disposer } from '#core/foundation/disposable.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import { IconGreenCheckMark } from '#ui/icons/green-check-mark-icon.tsx';
import { Box } from '#ui/layout/box.tsx';
import { parseSilenceParameter } from './parse-silence-parameter.ts';
import { silenceTexts } from './silence-texts.ts';

/** Implements the commands that are available to every member. */
export class CoreCommandActions {
  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
    /** Disposed when the member logs out. */
    private readonly scope: Disposer,
  ) {}

  async silenceBots(parameter: string): Promise<void> {
    const { kind, ...variables } = parseSilenceParameter(parameter);
    const { currentMv3Client: client } = this.connection;
    const answer =
      kind === 'silence'
        ? await client.mutateWithResultPromise(silenceApp, variables)
        : await client.mutateWithResultPromise(revertSilenceApp, variables);
    if (this.scope.disposed) return;

    const outcome = answer.match({ ok: ({ __typename }) => __typename, error: undefined });
    if (outcome === 'Success') {
      const { text, subtext } = silenceTexts[kind];
      this.snackbars.showSnackbar({
        type: `${kind}Success`,
        text: this.i18n.format(text),
        subtext: this.i18n.format(subtext),
        adornment: (
          <Box mr="minor">
            <IconGreenCheckMark size="large" />
          </Box>
        ),
      });
    } else if (outcome === 'SilenceCommandChannelNotFoundError') {
      this.snackbars.showErrorSnackbarWithDefaults({
        type: 'silenceChannelNotFound',
        subtext: this.i18n.format(silenceTexts.errors.channelNotFound, { channel: variables.channel }),
      });
    } else this.snackbars.showGenericError();
  }

  async openTolvarAuthentication(): Promise<void> {
    const answer = await this.connection.currentMv3Client.queryWithResultPromise(authAsTolvarUrl, {}, 'network-only');
    if (answer.isOk() && answer.value.__typename === 'PhotoAuthenticatedAsTolvarUrl') openInNewWindow(answer.value.url);
  }

  async openPhotoVerification(): Promise<void> {
    const answer = await this.connection.currentMv3Client.queryWithResultPromise(photoVerifyUrl, {}, 'network-only');
    if (answer.isOk() && answer.value.__typename === 'PhotoVerifyUrl') openInNewWindow(answer.value.url);
  }
}
