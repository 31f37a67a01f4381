import { deviceStorage } from '#shared/device-storage.ts';
import { isEmbedded } from '../common/is-embedded.ts';
import { postToClient } from '../common/post-to-client.ts';
import { selectServerSet } from '../common/server-sets.ts';
import {
  prefixedCookieName,
  readHandOverCookie,
  removeHandOverCookie,
  writeHandOverCookie,
} from './hand-over-cookies.ts';

/** The member who was last logged in on this device. */
interface RememberedMember {
  lastLoggedInNick?: string;
  lastUsedDeviceToken?: string;
}

/** Passes a login on to the client, and remembers the last member. */
interface LoginHandler {
  handleJwtToken(token: string, username?: string, password?: string, isNewMember?: boolean): void;
  getInitialState(): RememberedMember;
  clearState(): void;
}

/** Used when the page has its own tab: stores the token in cookies and opens the client. */
const standaloneLoginHandler: LoginHandler = {
  handleJwtToken(token) {
    writeHandOverCookie(prefixedCookieName('mvJwt'), token);
    writeHandOverCookie('mvJwt', token);
    location.replace(selectServerSet().redirectUrl);
  },
  getInitialState() {
    return {
      lastLoggedInNick: readHandOverCookie(prefixedCookieName('lastLoggedInNick')),
      lastUsedDeviceToken: readHandOverCookie(prefixedCookieName('lastUsedDeviceToken')),
    };
  },
  clearState() {
    removeHandOverCookie(prefixedCookieName('lastLoggedInNick'));
    removeHandOverCookie(prefixedCookieName('lastUsedDeviceToken'));
  },
};

/** Used inside the client's frame: the client performs the login and remembers the member. */
const embeddedLoginHandler: LoginHandler = {
  handleJwtToken(token, username, password, isNewMember) {
    postToClient({ type: 'login', token, username, password, isNewMember });
  },
  getInitialState() {
    const state = standaloneLoginHandler.getInitialState();
    if (state.lastLoggedInNick) return state;
    return {
      lastLoggedInNick: deviceStorage.getItem('lastLoggedInNick') ?? undefined,
      lastUsedDeviceToken: deviceStorage.getItem('lastUsedDeviceToken') ?? undefined,
    };
  },
  clearState() {
    standaloneLoginHandler.clearState();
    deviceStorage.removeItem('lastLoggedInNick');
    deviceStorage.removeItem('lastUsedDeviceToken');
  },
};

export const chooseLoginHandler = () => (isEmbedded() ? embeddedLoginHandler : standaloneLoginHandler);
