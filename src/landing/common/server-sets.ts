import { clientOrigins, type ServerOrigins, serverOrigins } from '#shared/deployment.ts';

/** The servers that a landing page talks to. */
interface ServerSet {
  /** Prefixes the names of the hand-over cookies. */
  readonly id: 'de' | 'test';
  readonly RegistrationServer: string;
  readonly PhotoServer: string;
  /** The address of the folder with the profile pictures, with a trailing slash. */
  readonly ProfilePicture: string;
  readonly PasswordServer: string;
  /** The address opened after the login when the page isn't inside the client's frame. */
  readonly redirectUrl: string;
}

const serverSets = {
  DE: serverSet('de', serverOrigins.DE, clientOrigins.production ?? '/'),
  Test: serverSet('test', serverOrigins.Test, `${clientOrigins.preview ?? '/'}?server=Test`),
};

function serverSet(id: ServerSet['id'], origins: ServerOrigins, redirectUrl: string): ServerSet {
  return {
    id,
    RegistrationServer: origins.web,
    PhotoServer: origins.photo,
    ProfilePicture: origins.profilePictures,
    PasswordServer: origins.chat,
    redirectUrl,
  };
}

/**
 * Returns the servers for this page. Call it for each request instead of storing the result: the client may switch to
 * another endpoint.
 */
export function selectServerSet(): ServerSet {
  const { DE, Test } = serverSets;
  try {
    if (location.origin === DE.RegistrationServer) return DE;
    const wanted = new URLSearchParams(location.search).get('endpoint') || localStorage.getItem('currentEndpoint');
    const isTest = wanted ? wanted === 'Test' : location.origin === Test.RegistrationServer;
    return isTest ? Test : DE;
  } catch {
    return DE;
  }
}
