/*
 * Starts an HTTP server that serves the API, the client's files and the WebSocket upgrades on one
 * port. A request goes through answer, which applies a planted fault if there is one and otherwise
 * calls the matching route or, without a match, the site. The API, the sockets and the routes
 * share a single service object. A reset exchanges the community inside that object, so code that
 * outlives a reset has to read it from there each time.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { areas } from './areas/areas.ts';
import { Community } from './community/community.ts';
import { Life } from './life/life.ts';
import { loadSecret } from './login/tokens.ts';
import { Documents } from './server/documents.ts';
import { createExecutableSchema } from './server/executable-schema.ts';
import { Faults } from './server/faults.ts';
import { GraphqlApi } from './server/graphql-api.ts';
import { sendJson, sendPage, type Visit } from './server/http.ts';
import { Journal } from './server/journal.ts';
import { createRoutes } from './server/routes.ts';
import type { Service } from './server/service.ts';
import { StaticSite } from './server/static-site.ts';
import { SubscriptionSockets } from './server/subscription-sockets.ts';

export interface LocalServiceOptions {
  /** 0 selects a free port. */
  readonly port?: number;
  /** Compresses the files like a real host. Only useful for measurements. */
  readonly isCompressing?: boolean;
  /** Lets simulated members write, join and leave by themselves. Tests trigger this when they need it. */
  readonly isBustling?: boolean;
  /** Serves the sources instead of the built files, and updates the page when they change. */
  readonly isDeveloping?: boolean;
}

export interface LocalService {
  readonly origin: string;
  close(): Promise<void>;
}

export async function startLocalService(options: LocalServiceOptions = {}): Promise<LocalService> {
  const { port = 0, isCompressing = false, isBustling = false, isDeveloping = false } = options;
  // Loaded once and handed to each community, so a reset doesn't change it.
  const secret = loadSecret();
  const schema = createExecutableSchema(areas);
  const createCommunity = () => {
    const community = new Community(secret);
    return { community, life: new Life(community, { answers: true, bustle: isBustling }), notice: {} };
  };
  const service: Service = {
    schema,
    documents: new Documents(schema),
    faults: new Faults(),
    journal: new Journal(),
    ...createCommunity(),
  };
  const api = new GraphqlApi(service);
  const sockets = new SubscriptionSockets(service);
  // Connections are dropped because they hold members of the old community; clients have to
  // connect again to get those of the new one. The service is changed in place, since the API, the
  // sockets and the routes keep a reference to it.
  const reset = () => {
    sockets.refuse(0);
    sockets.drop();
    service.faults.clear();
    service.journal.clear();
    service.community.dispose();
    Object.assign(service, createCommunity());
  };
  const routes = createRoutes({ service, api, sockets, reset });

  async function answer(visit: Visit): Promise<void> {
    const { response, url } = visit;
    // The first matching route wins, so the order of the routes matters. No match leaves
    // answerRoute undefined, and the site answers.
    const [, answerRoute] = routes.find(([path]) => path.test(url.pathname)) ?? [];
    // Operations are recorded by their names elsewhere. Files of the client aren't recorded.
    if (answerRoute && !/^\/control\/|\/graphql$/.test(url.pathname)) service.journal.note(url.pathname);
    const fault = service.faults.take(url.pathname);
    // The delay can be combined with the other effects: a fault with a delay and a status waits
    // first, then sends the page. Of the others, the first that applies ends the request, except
    // for the late hang-up.
    if (fault?.delay) await sleep(fault.delay);
    if (fault?.hangUp === true) return void response.destroy();
    // Any other truthy value, such as 'afterwards', lets the route run with all its effects and
    // breaks the connection only when the answer would be finished.
    if (fault?.hangUp) response.end = () => response.destroy();
    if (fault?.status) return sendPage(response, 'Wartungsarbeiten', '<p>Gleich geht es weiter.</p>', fault.status);
    if (typeof fault?.refusal === 'string') return void response.end(fault.refusal);
    if (fault?.refusal !== undefined) return sendJson(response, fault.refusal);
    // The site is assigned further down, but before the server listens, so it exists by the time a
    // request arrives.
    await (answerRoute ? answerRoute(visit, service) : site.answer(visit));
  }

  const server = createServer(async (request, response) => {
    try {
      const url = new URL(`http://${request.headers.host}${request.url}`);
      await answer({ request, response, url });
    } catch (error) {
      // The query string is left out of the log.
      console.error(request.method, request.url?.split('?')[0], error);
      // Once the headers are out, the status can't become 500 any more. Breaking the connection
      // still shows the client that the answer is incomplete.
      if (response.headersSent) response.destroy();
      else sendPage(response, 'Das ging schief', '<p>Mehr dazu steht im Protokoll des lokalen Dienstes.</p>', 500);
    }
  });
  server.on('upgrade', (request, stream, head) => {
    if (/^(\/api-gateway)?\/subscriptions$/.test(request.url ?? '')) sockets.accept(request, stream, head);
    else if (!isDeveloping) stream.destroy();
  });
  // Loaded on demand, because tests start faster without the build tools.
  const site = isDeveloping
    ? await (await import('./server/dev-site.ts')).DevSite.open(server)
    : new StaticSite(fileURLToPath(new URL('../dist/', import.meta.url)), isCompressing);
  // Only reachable from this computer, because the control door allows acting as any member.
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, '127.0.0.1', resolve));

  return {
    origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    async close() {
      sockets.dispose();
      service.community.dispose();
      await site.close();
      // Without this, closing the server would wait for open requests. Upgraded sockets aren't
      // included; the sockets have been disposed of above.
      server.closeAllConnections();
      await new Promise(resolve => server.close(resolve));
    },
  };
}
