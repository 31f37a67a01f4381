import type { LastLoginStorage } from '#connection/auth/last-login-storage.ts';
import { deviceStorage } from '#shared/device-storage.ts';

const landingPagePath = '/landing-page/index.html';
export const landingLoginPagePath = '/landing-page/login/index.html';

/** The landing pages and the script in the HTML page read this key as well. */
const hasOnceLoggedInKey = 'hasOnceLoggedIn';

export const rememberLogin = () => deviceStorage.setItem(hasOnceLoggedInKey, 'true');

/** Returns the login page for members who have been here before, and the start page for all others. */
export function landingPageFor(lastLogin: LastLoginStorage): string {
  const isKnown = deviceStorage.getItem(hasOnceLoggedInKey) === 'true' || lastLogin.getLastedUsedNick();
  return isKnown ? landingLoginPagePath : landingPagePath;
}
