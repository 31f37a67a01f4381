/**
 * Where the community's servers stand. Each address is a build setting that holds scheme, host and port, such as
 * `VITE_DE_API=https://api.example.org`; one that isn't set is the origin the page came from.
 */
const settings = import.meta.env;
const own = globalThis.location?.origin ?? 'http://localhost';

export interface ServerOrigins {
  /** The web site: landing pages, registration and the endpoints that take forms. */
  readonly web: string;
  /** Login, channel list and GraphQL, over HTTP and WebSocket. */
  readonly api: string;
  readonly chat: string;
  readonly photo: string;
  /** The folder of the members' profile pictures, with the slash at its end. */
  readonly profilePictures: string;
}

const de: ServerOrigins = {
  web: settings.VITE_DE_WEB ?? own,
  api: settings.VITE_DE_API ?? own,
  chat: settings.VITE_DE_CHAT ?? own,
  photo: settings.VITE_DE_PHOTO ?? own,
  profilePictures: settings.VITE_DE_PROFILE_PICTURES ?? `${own}/profile-pictures/`,
};

const test: ServerOrigins = {
  web: settings.VITE_TEST_WEB ?? own,
  api: settings.VITE_TEST_API ?? own,
  chat: settings.VITE_TEST_CHAT ?? own,
  photo: settings.VITE_TEST_PHOTO ?? own,
  profilePictures: settings.VITE_TEST_PROFILE_PICTURES ?? de.profilePictures,
};

export const serverOrigins = {
  DE: de,
  Test: test,
  Dev: {
    ...de,
    web: settings.VITE_DEV_WEB ?? own,
    api: settings.VITE_DEV_API ?? own,
    chat: settings.VITE_DEV_CHAT ?? own,
  },
  Local: {
    ...test,
    api: settings.VITE_LOCAL_API ?? own,
    chat: settings.VITE_LOCAL_CHAT ?? own,
    photo: settings.VITE_LOCAL_PHOTO ?? own,
  },
} satisfies Record<string, ServerOrigins>;

/** The gateway that only the main service has. */
export const gatewayOrigin: string = settings.VITE_DE_GATEWAY ?? own;

/** Photo servers may name themselves by an inner host; members reach them by the other one. */
export const uploadHosts: { readonly named?: string; readonly reached?: string } = {
  named: settings.VITE_PHOTO_UPLOAD_NAMED_HOST,
  reached: settings.VITE_PHOTO_UPLOAD_HOST,
};

/** Tells of known outages, so it should stand apart from the servers it speaks about. */
export const statusOrigin: string = settings.VITE_STATUS ?? own;

/** The picture CDN's folder of smileys, app icons and the like, with the slash at its end. */
export const picturesBase: string = settings.VITE_PICTURES ?? `${own}/pics/`;

/** Where members read up on things, and talk about them, outside the client. */
export const communitySites = {
  helpCentre: settings.VITE_HELP_CENTRE ?? `${own}/hilfe`,
  forum: settings.VITE_FORUM ?? `${own}/forum`,
  wiki: settings.VITE_WIKI ?? `${own}/wiki`,
};

/** Whom members write to when they need help. */
export const supportEmail: string | undefined = settings.VITE_SUPPORT_EMAIL;

/** Where the client itself is deployed. Without a setting the landing site leads to its own origin. */
export const clientOrigins: { readonly production?: string; readonly preview?: string } = {
  production: settings.VITE_CLIENT,
  preview: settings.VITE_CLIENT_PREVIEW,
};

export function webSocketOrigin(origin: string): string {
  return origin.replace(/^http/, 'ws');
}

/**
 * The domain of the cookies by which the landing site hands a login to the client. Whoever removes such a cookie has to
 * name the same domain, or it stays. An address without a domain name has none: there the cookie belongs to the host.
 */
export function handOverCookieDomain({ origin, hostname }: Pick<Location, 'origin' | 'hostname'>): string | undefined {
  if (origin.includes('localhost')) return 'localhost';
  const domain: string = settings.VITE_COOKIE_DOMAIN ?? hostname;
  return /\.[a-z]/i.test(domain) ? `.${domain}` : undefined;
}
