/**
 * The addresses of the community's servers. Each is a build setting that contains scheme, host and port, such as
 * `VITE_DE_API=https://api.example.org`. The default is the origin of the page.
 */
const settings = import.meta.env;
const pageOrigin = globalThis.location?.origin ?? 'http://localhost';

export interface ServerOrigins {
  /** The website: landing pages, registration, and the endpoints that accept forms. */
  readonly web: string;
  /** Login, channel list and GraphQL, over HTTP and WebSocket. */
  readonly api: string;
  readonly chat: string;
  readonly photo: string;
  /** The folder of the profile pictures, with a trailing slash. */
  readonly profilePictures: string;
}

const de: ServerOrigins = {
  web: settings.VITE_DE_WEB ?? pageOrigin,
  api: settings.VITE_DE_API ?? pageOrigin,
  chat: settings.VITE_DE_CHAT ?? pageOrigin,
  photo: settings.VITE_DE_PHOTO ?? pageOrigin,
  profilePictures: settings.VITE_DE_PROFILE_PICTURES ?? `${pageOrigin}/profile-pictures/`,
};

const test: ServerOrigins = {
  web: settings.VITE_TEST_WEB ?? pageOrigin,
  api: settings.VITE_TEST_API ?? pageOrigin,
  chat: settings.VITE_TEST_CHAT ?? pageOrigin,
  photo: settings.VITE_TEST_PHOTO ?? pageOrigin,
  profilePictures: settings.VITE_TEST_PROFILE_PICTURES ?? de.profilePictures,
};

export const serverOrigins = {
  DE: de,
  Test: test,
  Dev: {
    ...de,
    web: settings.VITE_DEV_WEB ?? pageOrigin,
    api: settings.VITE_DEV_API ?? pageOrigin,
    chat: settings.VITE_DEV_CHAT ?? pageOrigin,
  },
  Local: {
    ...test,
    api: settings.VITE_LOCAL_API ?? pageOrigin,
    chat: settings.VITE_LOCAL_CHAT ?? pageOrigin,
    photo: settings.VITE_LOCAL_PHOTO ?? pageOrigin,
  },
} satisfies Record<string, ServerOrigins>;

/** The gateway of the main service. The other services have none. */
export const gatewayOrigin: string = settings.VITE_DE_GATEWAY ?? pageOrigin;

/**
 * The photo server may return upload addresses with an internal host name (`named`). Uploads have to use the public one
 * (`reached`) instead.
 */
export const uploadHosts: { readonly named?: string; readonly reached?: string } = {
  named: settings.VITE_PHOTO_UPLOAD_NAMED_HOST,
  reached: settings.VITE_PHOTO_UPLOAD_HOST,
};

/** Provides the notices about known outages, so it should run independently of the other servers. */
export const statusOrigin: string = settings.VITE_STATUS ?? pageOrigin;

/** The folder for smileys, app icons and similar pictures, with a trailing slash. */
export const picturesBase: string = settings.VITE_PICTURES ?? `${pageOrigin}/pics/`;

/** The community's websites outside the client. */
export const communitySites = {
  helpCentre: settings.VITE_HELP_CENTRE ?? `${pageOrigin}/hilfe`,
  forum: settings.VITE_FORUM ?? `${pageOrigin}/forum`,
  wiki: settings.VITE_WIKI ?? `${pageOrigin}/wiki`,
};

/** The e-mail address of the support team. */
export const supportEmail: string | undefined = settings.VITE_SUPPORT_EMAIL;

/** The addresses of the client. Without a setting, the landing site links to its own origin. */
export const clientOrigins: { readonly production?: string; readonly preview?: string } = {
  production: settings.VITE_CLIENT,
  preview: settings.VITE_CLIENT_PREVIEW,
};

export function webSocketOrigin(origin: string): string {
  return origin.replace(/^http/, 'ws');
}

/**
 * Returns the domain of the cookies that pass a login from the landing site to the client. A cookie can only be removed
 * with the same domain. Undefined on localhost, a domain for which Safari refuses cookies, and if the host has no domain
 * name; the cookie then belongs to the host.
 */
export function handOverCookieDomain({ hostname }: Pick<Location, 'hostname'>): string | undefined {
  if (hostname.endsWith('localhost')) return undefined;
  const domain: string = settings.VITE_COOKIE_DOMAIN ?? hostname;
  return /\.[a-z]/i.test(domain) ? `.${domain}` : undefined;
}
