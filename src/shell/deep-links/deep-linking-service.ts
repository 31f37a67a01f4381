import type { AuthService } from '#connection/auth/auth-service.ts';
import { $AuthService, $UserService } from '#connection/service-ids.ts';
import type { UserService } from '#connection/user/user-service.ts';
import { lazy } from '#core/container/dependencies.ts';
import { watchValue } from '#core/container/reactions.ts';
import { currentPress } from '#core/environment/press.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { disposableTimeout } from '#core/foundation/timers.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $NativeShell } from '#core/service-ids.ts';
import { $DeepLinkingStorage } from '../service-ids.ts';
import type { DeepLink, DeepLinkType } from './deep-link.ts';
import { listenForAppUrlOpen, parsePushData } from './deep-link-intake.ts';
import type { DeepLinkingStorage } from './deep-linking-storage.ts';

/** `target` is empty if the link has none. */
type DeepLinkHandler = (type: DeepLinkType, target: string) => void;

/** Delay for a link from before the login, in ms, so that the first view is ready. */
const STORED_LINK_DELAY = 1000;

/** Passes every link from outside on to all features. Each feature reacts to its own links. */
export class DeepLinkingService {
  static readonly inject = [$AuthService, $NativeShell, $DeepLinkingStorage, lazy($UserService)] as const;

  readonly dispose = Disposable.fn();

  private handlers: readonly DeepLinkHandler[] = [];
  /** Kept for features that register after it was opened. */
  private lastLink: DeepLink | undefined;

  private storedLink: DeepLink | undefined;
  private memberId: string | undefined;
  /**
   * The last link of a member whose session was interrupted, or one from a push message opened since the logout.
   * Followed only if the same member logs in again.
   */
  private interruptedLink: DeepLink | undefined;

  constructor(
    auth: AuthService,
    shell: NativeShell,
    storage: DeepLinkingStorage,
    private readonly loadUsers: () => Promise<Pick<UserService, 'getCurrentUser'>>,
  ) {
    const handle = ({ type, target }: DeepLink) => this.handleDeepLink(type, target);
    this.dispose.track([
      auth.onBeforeVoluntaryLogout.sub(() => {
        this.lastLink = undefined;
      }),
      listenForAppUrlOpen(shell, handle),
      shell.push?.onOpened.sub(data => {
        // During a login, `PushNotificationsService` opens the messages.
        if (auth.state.kind !== 'loggedIn') this.interruptedLink = parsePushData(data) ?? this.interruptedLink;
      }) ?? Disposable.empty,
    ]);
    this.dispose.track(
      watchValue(
        { name: 'Keep the last deep link for its member', fireImmediately: true },
        () => auth.state.kind,
        kind => {
          if (kind === 'loggedOut') this.setLinkAside();
          if (kind === 'loggedIn') this.resumeForSameMember();
        },
      ),
    );
    storage.addressListener.dispose();
    this.storedLink = storage.getAndRemoveStoredDeepLink();
    this.dispose.track(
      disposableTimeout(STORED_LINK_DELAY, () => {
        const link = this.takeStoredLink(() => true);
        if (link) handle(link);
      }),
    );
  }

  /**
   * Returns the link from before the login if `isWanted` accepts it, and keeps it from all other features. For features
   * that decide which view opens first and therefore can't wait for it.
   */
  takeStoredLink(isWanted: (link: DeepLink) => boolean): DeepLink | undefined {
    const link = this.storedLink;
    if (!link || !isWanted(link)) return undefined;
    this.storedLink = undefined;
    return link;
  }

  /** Registers a handler, which also receives the latest link. Returns a function that removes it. */
  registerDeeplinkHandler(handler: DeepLinkHandler): () => void {
    this.handlers = [...this.handlers, handler];
    if (this.lastLink) handler(this.lastLink.type, this.lastLink.target ?? '');
    return () => {
      this.handlers = this.handlers.filter(other => other !== handler);
    };
  }

  handleDeepLink(type: DeepLinkType, target = ''): void {
    for (const handler of this.handlers) currentPress().answer(() => handler(type, target));
    this.lastLink = { type, target };
  }

  private setLinkAside(): void {
    this.interruptedLink = this.lastLink;
    this.lastLink = undefined;
  }

  private async resumeForSameMember(): Promise<void> {
    const member = await this.loadUsers().then(
      users => users.getCurrentUser(),
      () => undefined, // the member has logged out again
    );
    if (!member) return;
    const { memberId, interruptedLink: link } = this;
    this.memberId = member.id;
    this.interruptedLink = undefined;
    if (link && !this.lastLink && member.id === memberId) this.handleDeepLink(link.type, link.target);
  }
}
