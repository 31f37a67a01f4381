import type { LastLoginStorage } from '#connection/auth/last-login-storage.ts';
import { deviceStorage } from '#shared/device-storage.ts';

const landingPagePath = '/landing-page/index.html';
export const landingLoginPagePath = '/landing-page/login/index.html';

/** The landing pages and the host page read it too. */
const hasOnceLoggedInKey = 'hasOnceLoggedIn';

export const rememberLogin = () => deviceStorage.setItem(hasOnceLoggedInKey, 'true');

/** Who has been here before comes to log in. */
export function landingPageFor(lastLogin: LastLoginStorage): string {
  const isKnown = deviceStorage.getItem(hasOnceLoggedInKey) === 'true' || lastLogin.getLastedUsedNick();
  return isKnown ? landingLoginPagePath : landingPagePath;
}
