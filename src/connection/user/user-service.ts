import { computed } from 'mobx';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { waitForCondition, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Mv3Firebase, $NativeShell } from '#core/service-ids.ts';
import type { AuthService } from '../auth/auth-service.ts';
import type { LastLoginStorage } from '../auth/last-login-storage.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { logCallError } from '../client/call-errors.ts';
import type { PrimaryDataOf } from '../client/graphql-operation.ts';
import { keepCurrent } from '../client/keep-current.ts';
import {
  getCurrentUserNick,
  getUserIdFromNick,
  hasMurvelsPlusChanged,
  userMurvelUpdated,
} from '../operations/user-data.ts';
import { $AuthenticatedClientService, $AuthService, $LastLoginStorage } from '../service-ids.ts';
import { communityStatusLabel } from './community-status-label.ts';
import { CrashReportUser } from './crash-report-user.ts';

export type CurrentUser = PrimaryDataOf<typeof getCurrentUserNick>;

type MurvelListener = (murvelAmount: number) => void;

const RETRY_WAITS_MS = [2000, 4000, 8000, 16_000, 30_000];

/** Provides the logged-in member. */
export class UserService {
  static readonly inject = [
    $AuthenticatedClientService,
    $Mv3Firebase,
    $LastLoginStorage,
    $AuthService,
    $NativeShell,
  ] as const;

  readonly dispose = Disposable.fn();

  private readonly userLoadedEmitter = new EventEmitter<[CurrentUser]>();
  readonly onUserLoaded = this.userLoadedEmitter.asEvent();

  private readonly watchedUser;
  private readonly crashReportUser: CrashReportUser;
  private readonly murvelListeners = new Set<MurvelListener>();

  constructor(
    private readonly connection: AuthenticatedClientService,
    private readonly firebase: Mv3Firebase,
    lastLogin: LastLoginStorage,
    auth: AuthService,
    shell: NativeShell,
  ) {
    this.crashReportUser = new CrashReportUser(shell);
    const { currentMv3Client } = connection;
    this.watchedUser = this.dispose.track(currentMv3Client.watchQuery(getCurrentUserNick));
    this.dispose.track(currentMv3Client.subscribeToPrimaryData(hasMurvelsPlusChanged));
    this.dispose.track(keepCurrent(connection, getCurrentUserNick, {}, { isUrgent: true }));
    this.dispose.track(
      auth.onBeforeVoluntaryLogout.sub(({ logoutOptions }) => {
        if (this.currentUser) lastLogin.setLastUsedNick(logoutOptions.newNick ?? this.currentUser.nick);
      }),
    );
    this.dispose.track(() => {
      firebase.analytics.setUserId(undefined);
      firebase.analytics.setUserProperties({ CommunityStatus: null });
      this.crashReportUser.clearUser();
    });
    this.loadUser();
  }

  @computed get currentUser(): CurrentUser | undefined {
    const { value } = this.watchedUser;
    return typeof value === 'object' ? value.user?.currentUser : undefined;
  }

  getCurrentUser(): Promise<CurrentUser> {
    return this.currentUser ? Promise.resolve(this.currentUser) : this.onUserLoaded.waitOne();
  }

  isCurrentUser(id: string): boolean {
    return this.currentUser?.id === id;
  }

  isOnboarding(): boolean {
    return this.currentUser?.engagementSystemStage === 'Onboarding';
  }

  async getUserIdFromNick(nick: string, accountForNickSwitch = false): Promise<string | null> {
    const result = await this.connection.currentMv3Client.queryWithResultPromise(getUserIdFromNick, {
      nick,
      accountForNickSwitch,
    });
    if (result.isError()) logCallError(`Failed to get user id for user with nick=${nick}:`, result.value);
    return result.match({ ok: user => user?.id ?? null, error: null });
  }

  addMurvelAmountChangedListener(listener: MurvelListener): () => void {
    this.murvelListeners.add(listener);
    return () => void this.murvelListeners.delete(listener);
  }

  /** Repeats the query until the service answers, because the client can't be shown without the member's data. */
  private async loadUser(): Promise<void> {
    await waitForCondition({ name: 'Wait for the first answer about the current user' }, () => this.watchedUser.value, {
      resolveTest: value => value !== 'loading',
    });
    for (let tries = 0; !this.currentUser && !this.dispose.disposed; tries++) {
      console.error('Failed loading current user which might result in the app not working.');
      await this.waitToRetry(RETRY_WAITS_MS[Math.min(tries, RETRY_WAITS_MS.length - 1)]!);
      if (!this.dispose.disposed) await this.watchedUser.observableQuery.refetch().catch(() => {});
    }
    if (this.currentUser && !this.dispose.disposed) this.handleUserLoaded(this.currentUser);
  }

  private waitToRetry(longest: number): Promise<void> {
    return new Promise(resolve => {
      const end = () => {
        clearTimeout(timer);
        reconnected.dispose();
        this.dispose.untrack(end);
        resolve();
      };
      const timer = setTimeout(end, longest);
      const reconnected = this.connection.onReconnected.one(end);
      this.dispose.track(end);
    });
  }

  private handleUserLoaded(user: CurrentUser): void {
    const { analytics } = this.firebase;
    analytics.setUserId(user.id);
    analytics.setUserProperties({ CommunityStatus: communityStatusLabel(user.status) });
    this.crashReportUser.setUser(user.id, user.nick);
    this.followMurvelAmount(user);
    this.userLoadedEmitter.emit(user);
  }

  private followMurvelAmount({ id, murvelAmount }: CurrentUser): void {
    let lastAmount = murvelAmount;
    this.dispose.track(this.connection.currentMv3Client.subscribeToPrimaryData(userMurvelUpdated, { id }));
    this.dispose.track(
      watchValue(
        { name: 'Report the new Murvel balance' },
        () => this.currentUser?.murvelAmount,
        amount => {
          // Some answers lack the amount. Murvels earned in the meantime are logged with the next one.
          if (typeof amount !== 'number') return;
          for (const listener of this.murvelListeners) listener(amount);
          if (typeof lastAmount === 'number' && amount > lastAmount) {
            this.firebase.analytics.logEarnVirtualCurrency({
              virtual_currency_name: 'Murvel',
              value: amount - lastAmount,
            });
          }
          lastAmount = amount;
        },
      ),
    );
  }
}
