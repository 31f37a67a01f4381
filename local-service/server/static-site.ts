/*
 * Answers requests with files from one folder. `answer` tries the path itself, then an
 * `index.html` below it and, for views of the client, the start page. `read` keeps each file in
 * memory with its headers and hash until the modification time changes. The compressed versions
 * hang on the same entry, so they are dropped together with the outdated content.
 */
import { createHash } from 'node:crypto';
import { readdir, readFile, stat } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { namesScripts, siteHeaders } from '../../scripts/build/site-headers.ts';
import { pathOf, sendPage, type Visit } from './http.ts';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.map': 'application/json',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.avif': 'image/avif',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};
/**
 * Matches the MIME type, not the file name. Images such as PNG and fonts are already compressed,
 * so they are sent as they are.
 */
const isText = /text|json|svg|x-icon|manifest/;

/** The names of these files change with their content, so browsers can cache them permanently. */
const isHashed = /^\/assets\/|^\/_site\/.*\.[\w-]{8}\.\w+$/;

/**
 * Paths that never belong to a view of the client. If a file is missing there, the answer is an error instead of the
 * client.
 */
const isNoView =
  /^\/(assets|_site|landing-page|static|pics|profile-pictures|photos|api-gateway|api|control)(\/|$)|\.js$/;

const compressors = {
  br: (body: Buffer) =>
    promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_SIZE_HINT]: body.length } }),
  // The highest level costs its time only once per version of a file, because `compress` keeps the
  // result.
  gzip: (body: Buffer) => promisify(gzip)(body, { level: 9 }),
};
type Encoding = keyof typeof compressors;

interface SiteFile {
  readonly changedAt: number;
  readonly headers: Record<string, string>;
  readonly type: string;
  readonly etag: string;
  readonly body: Buffer;
  /**
   * Holds promises instead of finished buffers, so work that is still running can be shared.
   */
  readonly compressed: Partial<Record<Encoding, Promise<Buffer>>>;
}

/** Serves the built client and the landing pages, compressed and with suitable cache headers. */
export class StaticSite {
  private readonly files = new Map<string, SiteFile>();

  constructor(
    private readonly folder: string,
    /** Off by default in tests, because the compression takes several seconds. */
    private readonly isCompressing: boolean,
  ) {
    // Isn't awaited, so requests can be answered while the preparation is still running.
    if (isCompressing) void this.prepare();
  }

  /**
   * There is nothing to release. The method gives this class the same shape as `DevSite`.
   */
  async close(): Promise<void> {}

  /** Compresses all files in advance. */
  private async prepare(): Promise<void> {
    // A folder that can't be read counts as empty. Files that appear later are compressed when
    // they are first requested.
    const entries = await readdir(this.folder, { recursive: true }).catch(() => []);
    for (const entry of entries) {
      // `read` expects a URL path, but `readdir` uses the separator of the system. Folders among
      // the entries yield undefined and are skipped.
      const file = await this.read(`/${entry.split(sep).join('/')}`);
      if (file && isText.test(file.type)) await Promise.all([compress(file, 'br'), compress(file, 'gzip')]);
    }
  }

  async answer({ request, response, url }: Visit): Promise<void> {
    const path = pathOf(url);
    const isNavigation = request.headers.accept?.includes('text/html') && !isNoView.test(path);
    // For example, `/landing-page/` leads to the `index.html` in that folder. A path without a
    // file, such as `/chat`, gets the client's start page if the browser asks for HTML.
    const file =
      (await this.read(path)) ??
      (await this.read(join(path, 'index.html'))) ??
      (isNavigation ? await this.read('/index.html') : undefined);
    if (!file) {
      if (isNavigation) return sendPage(response, 'Hier steht noch nichts', '<p>Erst bauen, dann neu laden.</p>', 404);
      response.writeHead(404, { 'content-type': 'text/plain' }).end('not found');
      return;
    }
    const headers = {
      ...file.headers,
      'cache-control': isHashed.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: file.etag,
      ...(isText.test(file.type) && { vary: 'accept-encoding' }),
    };
    // The tag is the hash of the uncompressed body, so it is the same for every encoding and
    // nothing has to be compressed for this answer.
    if (request.headers['if-none-match'] === file.etag) return void response.writeHead(304, headers).end();
    // A missing header becomes the text "undefined", which contains neither encoding. With "gzip,
    // br", Brotli is chosen, because the order of the list below decides.
    const accepted = this.isCompressing && isText.test(file.type) ? String(request.headers['accept-encoding']) : '';
    const encoding = (['br', 'gzip'] as const).find(name => accepted.includes(name));
    const body = encoding ? await compress(file, encoding) : file.body;
    response.writeHead(200, {
      ...headers,
      'content-type': file.type,
      'content-length': body.length,
      ...(encoding && { 'content-encoding': encoding }),
    });
    // HEAD gets the same headers as GET, including the length, but no body.
    response.end(request.method === 'HEAD' ? undefined : body);
  }

  /** Reads the file each time, so that a new build needs no restart. */
  private async read(path: string): Promise<SiteFile | undefined> {
    const place = resolve(this.folder, `.${path}`);
    // Rejects paths that lead out of the folder through "..". The separator at the end also
    // excludes a neighbour such as `dist-old` next to `dist`. The folder itself doesn't pass
    // either, so for `/` the caller goes on to `index.html`.
    if (!place.startsWith(resolve(this.folder) + sep)) return undefined;
    const found = await stat(place).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    const known = this.files.get(place);
    if (known?.changedAt === found.mtimeMs) return known;
    const body = await readFile(place);
    const type = types[extname(place)] ?? 'application/octet-stream';
    const file: SiteFile = {
      changedAt: found.mtimeMs,
      headers: siteHeaders(namesScripts(place) ? [body.toString()] : [], {
        isClient: place === resolve(this.folder, 'index.html'),
      }),
      type,
      etag: `"${createHash('sha1').update(body).digest('base64url')}"`,
      body,
      compressed: {},
    };
    this.files.set(place, file);
    return file;
  }
}

function compress(file: SiteFile, encoding: Encoding): Promise<Buffer> {
  // The promise is stored before the work is done, so simultaneous requests and `prepare` share
  // one compression per encoding.
  file.compressed[encoding] ??= compressors[encoding](file.body);
  return file.compressed[encoding];
}
