/*
 * Holds the helpers with which handlers read requests and write answers. The readers collect the
 * whole body in memory first. A request stream can be consumed only once, so a handler calls
 * either `readBody` or `readForm`, and not a second time. The senders write status, headers and
 * body in one go and end the response, so nothing may be sent after them.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

/** A request with its parsed URL. */
export interface Visit {
  readonly request: IncomingMessage;
  readonly response: ServerResponse;
  readonly url: URL;
}

/** Returns the decoded path. Returns it unchanged if it can't be decoded. */
export function pathOf({ pathname }: URL): string {
  try {
    return decodeURIComponent(pathname);
  } catch {
    return pathname;
  }
}

const LARGEST_BODY = 30_000_000;

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // Counts the bytes that really arrive, so no length header is needed. A body of exactly
    // 30,000,000 bytes still passes.
    if (size > LARGEST_BODY) throw new Error('The request is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

/** Reads a form, which may contain files. */
export async function readForm(request: IncomingMessage): Promise<FormData> {
  const type = request.headers['content-type'] ?? 'application/x-www-form-urlencoded';
  // `Response` can parse both kinds of forms. For multipart data it needs the original header,
  // because that contains the boundary between the parts.
  return new Response(new Uint8Array(await readBody(request)), { headers: { 'content-type': type } }).formData();
}

export function sendJson(response: ServerResponse, body: unknown, status = 200): void {
  response.writeHead(status, { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'no-store' });
  response.end(JSON.stringify(body));
}

/**
 * `content` is inserted as HTML, unlike `title`. Plain text in it has to go through `escapeHtml`
 * first.
 */
export function sendPage(response: ServerResponse, title: string, content: string, status = 200): void {
  response.writeHead(status, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' });
  response.end(`<!doctype html>
<html lang="de">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0 auto; max-width: 38rem; padding: 2rem 1.25rem; font: 1rem/1.6 "Source Sans Pro", system-ui, sans-serif; color: #3b2b41; background: #faf7fd }
  h1 { font-weight: 700; color: #5d4265 }
  a { color: #8a4fd0 }
  table { border-collapse: collapse } th, td { padding: .3rem 1rem .3rem 0; text-align: left; border-bottom: 1px solid #e3d8ee }
</style>
<h1>${escapeHtml(title)}</h1>
${content}
`);
}

export function escapeHtml(text: string): string {
  return text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);
}
