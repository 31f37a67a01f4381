/*
 * Sends a kiss by running the slash command `/kiss` for the member. First the service of the
 * active channel is loaded, and the other member must be among the channel's participants. If not,
 * a snackbar explains why, the caller's callback gets a label, and no command is run.
 */
import { $ActiveChannelService } from '#channel/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $CommandService } from '#shell/service-ids.ts';
import errorPicture from '#ui/pictures/error.svg';
import kissPicture from '#ui/pictures/profile/kiss.svg';
import { $SnackbarService } from '#ui/service-ids.ts';

const texts = defineTexts({
  notInSameChannel: {
    id: 'profile.do-kiss.not-in-same-channel.text',
    de: 'Ihr seid nicht im selben Channel',
    en: "You're not in the same channel",
  },
  meetFirst: {
    id: 'profile.do-kiss.not-in-same-channel.subtext',
    de: 'Ihr müsst im selben Channel sein, um euch zu küssen',
    en: 'You need to be in the same channel to kiss someone',
  },
  kissed: {
    id: 'profile.do-kiss.success.text',
    de: 'Du hast {nick} einen Kuss geschickt',
    en: 'You sent a kiss to {nick}',
  },
});

/** Returns a function that kisses a member of the same channel. Others can't be kissed. */
export function useKiss(onError?: (label: 'KissNotInSameChannelError') => void) {
  const i18n = useService($I18n);
  const commands = useService($CommandService);
  const snackbars = useService($SnackbarService);
  const loadActiveChannel = useServiceLoader($ActiveChannelService);
  const kiss = async (userId: string, nick: string, showSuccess: boolean) => {
    const { activeChannel } = await loadActiveChannel();
    // Without an active channel the optional chain yields undefined, so that case is refused like
    // a member who is elsewhere.
    if (!activeChannel?.participants.has(userId)) {
      onError?.('KissNotInSameChannelError');
      snackbars.showSnackbar({
        type: 'NotInSameChannelKiss',
        text: i18n.format(texts.notInSameChannel),
        subtext: i18n.format(texts.meetFirst),
        adornment: errorPicture,
      });
      return;
    }
    // The check above goes by id, but the command needs the nick, which is why callers pass both.
    const result = await commands.parseAndInvokeCommand(`/kiss ${nick}`);
    // A failed command ends silently here: `onError` is called only for the missing channel.
    if (!showSuccess || result.isError()) return;
    snackbars.showSnackbar({
      type: 'NotInSameChannelKiss',
      text: i18n.format(texts.kissed, { nick }),
      adornment: kissPicture,
    });
  };
  // The key contains the id, so a kiss for user 7 runs under `kiss 7`, apart from `kiss 8`. The
  // default also turns an undefined `showSuccess` into false.
  return (userId: string, nick: string, showSuccess = false) =>
    runOnce(`kiss ${userId}`, () => kiss(userId, nick, showSuccess));
}
