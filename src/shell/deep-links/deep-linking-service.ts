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
import { listenForAppUrlOpen } from './deep-link-intake.ts';
import type { DeepLinkingStorage } from './deep-linking-storage.ts';

/** The target is empty when the link has none. */
type DeepLinkHandler = (type: DeepLinkType, target: string) => void;

/** A link from before the login waits until the first view is there. */
const STORED_LINK_DELAY = 1000;

/** Hands every link from outside to all features. Each one reacts to its own. */
export class DeepLinkingService {
  static readonly inject = [$AuthService, $NativeShell, $DeepLinkingStorage, lazy($UserService)] as const;

  readonly dispose = Disposable.fn();

  private handlers: readonly DeepLinkHandler[] = [];
  /** Also given to features that register later. */
  private lastLink: DeepLink | undefined;

  private storedLink: DeepLink | undefined;
  private memberId: string | undefined;
  /** The last link of a member whose session has failed. Only the same member gets it back. */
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
   * Returns the link from before the login if it is one of these, and nobody else hears of it. For features that decide
   * where the member begins, and can't wait until the first view stands.
   */
  takeStoredLink(isWanted: (link: DeepLink) => boolean): DeepLink | undefined {
    const link = this.storedLink;
    if (!link || !isWanted(link)) return undefined;
    this.storedLink = undefined;
    return link;
  }

  /** Returns the function that removes the handler. */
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
      () => undefined, // gone again
    );
    if (!member) return;
    const { memberId, interruptedLink: link } = this;
    this.memberId = member.id;
    this.interruptedLink = undefined;
    if (link && !this.lastLink && member.id === memberId) this.handleDeepLink(link.type, link.target);
  }
}
