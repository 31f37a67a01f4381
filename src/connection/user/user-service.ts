import { computed } from 'mobx';
import type { Mv3Firebase } from '#core/analytics/mv3-firebase.ts';
import { watchTruthyOnce, watchValue } from '#core/container/reactions.ts';
import { Disposable } from '#core/foundation/disposable.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import { $Mv3Firebase, $NativeShell } from '#core/service-ids.ts';
import type { AuthService } from '../auth/auth-service.ts';
import type { LastLoginStorage } from '../auth/last-login-storage.ts';
import type { AuthenticatedClientService } from '../client/authenticated-client-service.ts';
import { logCallError } from '../client/call-errors.ts';
import { followAnswer } from '../client/follow-answer.ts';
import type { PrimaryDataOf } from '../client/graphql-operation.ts';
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

  private readonly answer;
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
    this.answer = this.dispose.track(
      followAnswer(
        connection,
        getCurrentUserNick,
        {},
        {
          firstQuery: 'urgent',
          onFirstError: error =>
            logCallError('Failed loading current user which might result in the app not working.', error),
        },
      ),
    );
    this.dispose.track(connection.currentMv3Client.subscribeToPrimaryData(hasMurvelsPlusChanged));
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
    this.dispose.track(
      watchTruthyOnce(
        { name: 'Wait for the first answer about the current user', fireImmediately: true },
        () => this.currentUser,
        user => this.handleUserLoaded(user),
      ),
    );
  }

  @computed get currentUser(): CurrentUser | undefined {
    return this.answer.value;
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
