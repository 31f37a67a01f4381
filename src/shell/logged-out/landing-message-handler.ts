import type { AuthFailure } from '#connection/auth/auth-failure.ts';
import type { AuthService } from '#connection/auth/auth-service.ts';
import type { FirstLoginStorage } from '#connection/auth/first-login-storage.ts';
import type { LastLoginStorage } from '#connection/auth/last-login-storage.ts';
import type { CurrentEndpointStore } from '#connection/endpoints/current-endpoint-store.ts';
import type { FirebaseAnalyticsService } from '#core/analytics/firebase-analytics-service.ts';
import { blurActiveElement } from '#core/native/blur-active-element.ts';
import type { NativeShell } from '#core/native/native-shell.ts';
import type { LandingPageMessage } from '#shared/landing-frame-message.ts';
import { disableNativeResizeForTallWindow } from '../native/native-resize.ts';
import { rememberLogin } from './landing-page.ts';

type MessageOf<TType> = Extract<LandingPageMessage, { readonly type: TType }>;

/** Handles the messages of the landing pages, mainly logins. */
export class LandingMessageHandler {
  constructor(
    private readonly auth: AuthService,
    private readonly lastLogin: LastLoginStorage,
    private readonly firstLogin: FirstLoginStorage,
    private readonly endpoints: CurrentEndpointStore,
    private readonly analytics: FirebaseAnalyticsService,
    private readonly shell: NativeShell,
  ) {}

  handle(message: LandingPageMessage): void {
    switch (message.type) {
      case 'history-push':
        history.pushState({ stepId: message.stepId }, '');
        break;
      case 'analytics':
        this.analytics.logEvent(message.params.content_type, message.params.item_id);
        break;
      case 'login':
        this.login(message);
        break;
      case 'login-local':
        this.loginLocal(message);
        break;
    }
  }

  private async login({ token, username, password, isNewMember }: MessageOf<'login'>): Promise<void> {
    if (this.auth.state.kind !== 'loggedOut') return;
    this.leaveLoginPage();
    disableNativeResizeForTallWindow(this.shell);
    this.lastLogin.attempt = username ? { nick: username, deviceToken: token } : undefined;
    const state = await this.auth.loginWithDeviceToken(this.endpoints.currentEndpoint, token);
    if (state.kind !== 'loggedIn') return;
    this.lastLogin.attempt = undefined;
    rememberLogin();
    if (isNewMember) this.firstLogin.setFirstLoginAfterRegistration();
    if (this.shell.platform === 'ios' && username && password) {
      this.shell.passwords.offerToSave({ username, password });
    }
  }

  private async loginLocal({ nickname, pwd }: MessageOf<'login-local'>): Promise<void> {
    if (this.auth.state.kind !== 'loggedOut') return;
    this.leaveLoginPage();
    const state = await this.auth.login(this.endpoints.currentEndpoint, nickname, pwd);
    if (state.kind === 'loggedOut') {
      alert(JSON.stringify(state.error && describeFailure(state.error)));
      return;
    }
    disableNativeResizeForTallWindow(this.shell);
    rememberLogin();
  }

  private leaveLoginPage(): void {
    this.shell.screenOrientation.unlock().catch(() => {});
    this.shell.keyboard.hide().catch(() => {});
    blurActiveElement();
  }
}

/** Returns the details for a report. Leaves out the error itself, because it may contain the password. */
const describeFailure = (failure: AuthFailure) => ({
  kind: failure.kind,
  details: failure.kind === 'AuthError' ? failure.details : undefined,
});
