/*
 * Carries out what one member does to another: answering or withdrawing friend requests and
 * sending a kiss. The friend request methods turn the boolean of FriendRequestsService into an
 * analytics event or an onError label. A kiss first looks for the other member in the active
 * channel, then runs as a chat command, and tells its outcome through snackbars.
 */
import { $ActiveChannelService } from '#channel/service-ids.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import { $FirebaseAnalyticsService, $I18n } from '#core/service-ids.ts';
import type { CommandService } from '#shell/commands/command-service.ts';
import { $CommandService } from '#shell/service-ids.ts';
import type { SnackbarService } from '#ui/feedback/snackbar-service.ts';
import errorPicture from '#ui/pictures/error.svg';
import kissPicture from '#ui/pictures/profile/kiss.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import type { FriendRequestsService } from './contacts/friend-requests-service.ts';
import { $FriendRequestsService } from './contacts/service-ids.ts';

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

/** Hears what went wrong, in the words of the reports. The member has been told already. */
type OnError = (label: 'AcceptFriendRequestError' | 'CancelFriendRequestError' | 'KissNotInSameChannelError') => void;

/** What a member does with another one from the profile, or from the card beside the nick list. */
export class MemberActionsService {
  /**
   * The order must match the constructor's parameters. The lazy entry arrives there as a function
   * that returns a promise of the service.
   */
  static readonly inject = [
    $FriendRequestsService,
    $CommandService,
    lazy($ActiveChannelService),
    $FirebaseAnalyticsService,
    $SnackbarService,
    $I18n,
  ] as const;

  /**
   * Its disposed flag is also read in kiss, to keep quiet after the service has ended.
   */
  readonly dispose = Disposable.fn();

  constructor(
    private readonly friendRequests: FriendRequestsService,
    private readonly commands: CommandService,
    private readonly loadActiveChannel: () => Promise<ServiceOf<typeof $ActiveChannelService>>,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly snackbars: SnackbarService,
    private readonly i18n: I18n,
  ) {}

  /**
   * The happy moment is logged only if the request service resolves to true. On false, the
   * caller's onError is the one thing that happens here.
   */
  async acceptFriendRequest(userId: string, onError?: OnError): Promise<void> {
    if (await this.friendRequests.acceptFriendRequest(userId)) this.analytics.logHappyMoment('FriendRequestAccepted');
    else onError?.('AcceptFriendRequestError');
  }

  /**
   * Success has no effect of its own here; only a false result is passed on, as a label.
   */
  async cancelFriendRequest(userId: string, onError?: OnError): Promise<void> {
    if (!(await this.friendRequests.cancelFriendRequest(userId))) onError?.('CancelFriendRequestError');
  }

  /** Only who can be seen can be kissed. */
  async kiss(
    { id, nick }: { readonly id: string; readonly nick: string },
    { showSuccess = false, onError }: { showSuccess?: boolean; onError?: OnError } = {},
  ): Promise<void> {
    // The channel service is obtained at the time of the kiss, so the check sees the channel that
    // is active now.
    const { activeChannel } = await this.loadActiveChannel();
    // Without an active channel the optional chain yields undefined, which the negation turns into
    // true. Having no channel therefore ends in the same message as being in different ones.
    if (!activeChannel?.participants.has(id)) {
      onError?.('KissNotInSameChannelError');
      this.snackbars.showSnackbar({
        type: 'NotInSameChannelKiss',
        text: this.i18n.format(texts.notInSameChannel),
        subtext: this.i18n.format(texts.meetFirst),
        adornment: errorPicture,
      });
      return;
    }
    // The command addresses the member by nick, while the check above went by id, so both must
    // belong to the same member.
    const result = await this.commands.parseAndInvokeCommand(`/kiss ${nick}`);
    // Checked after the awaits, because the service may have been disposed while the command ran.
    // A failed command gets no message here and doesn't reach onError either.
    if (!showSuccess || result.isError() || this.dispose.disposed) return;
    this.snackbars.showSnackbar({
      type: 'NotInSameChannelKiss',
      text: this.i18n.format(texts.kissed, { nick }),
      adornment: kissPicture,
    });
  }
}
