import { clientOrigins, type ServerOrigins, serverOrigins } from '#shared/deployment.ts';

/** The servers that a landing page talks to. */
interface ServerSet {
  /** Prefixes the names of the hand-over cookies. */
  readonly id: 'de' | 'test';
  readonly RegistrationServer: string;
  readonly PhotoServer: string;
  /** The folder of profile pictures, with the slash at its end. */
  readonly ProfilePicture: string;
  readonly PasswordServer: string;
  /** Where a page that stands alone goes after the login. */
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

/** The set this page works against. Ask at the moment you need an address: the client may change its endpoint. */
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
