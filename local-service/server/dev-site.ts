import type { Server } from 'node:http';
import { fileURLToPath } from 'node:url';
import { createServer, type ViteDevServer } from 'vite';
import type { Visit } from './http.ts';

const project = fileURLToPath(new URL('../../', import.meta.url));

/** Includes files at the root that belong to the landing pages. */
const LANDING_PATHS =
  /^\/(landing-page|_site)(\/|$)|^\/(manifest\.json|favicon\.ico|robots\.txt|sw\.js|static\/app-icon\.png)$/;

/** Serves the client and the landing pages from their sources. Each has its own build, but both share one address. */
export class DevSite {
  private constructor(
    private readonly client: ViteDevServer,
    private readonly landing: ViteDevServer,
  ) {}

  static async open(server: Server): Promise<DevSite> {
    const shared = { middlewareMode: true, ws: { server } } as const;
    return new DevSite(
      await createServer({ root: project, configFile: `${project}vite.config.ts`, server: shared }),
      await createServer({ configFile: `${project}src/landing/vite.config.ts`, server: shared }),
    );
  }

  async answer({ request, response, url }: Visit): Promise<void> {
    // The landing pages link to their files by relative paths, which need a slash at the end of the URL.
    if (/^\/landing-page(\/[^./]+)*$/.test(url.pathname)) {
      return void response.writeHead(302, { location: `${url.pathname}/${url.search}` }).end();
    }
    const site = LANDING_PATHS.test(url.pathname) ? this.landing : this.client;
    site.middlewares(request, response, (error: unknown) => {
      if (error) console.error(error);
      response.writeHead(error ? 500 : 404).end();
    });
  }

  async close(): Promise<void> {
    await Promise.all([this.client.close(), this.landing.close()]);
  }
}
