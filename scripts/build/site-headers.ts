import { createHash } from 'node:crypto';

const defaultProofScript = 'https://www.google.com/recaptcha/api.js';

/** The files whose text decides which scripts the site needs. */
export const namesScripts = (file: string) => /\.html$|sw\.js$/.test(file);

/**
 * What a host should send along with the built site. Apps, pictures and the community's servers may stand on any host,
 * code may not: beside the site's own files only the scripts written into its pages run, those that its workers name,
 * and the proof of a human.
 */
export function siteHeaders(pagesAndWorkers: readonly string[], proofScript = defaultProofScript) {
  const scripts = pagesAndWorkers.flatMap(text => [...inlineScripts(text), ...importedScripts(text)]);
  const proof = [new URL('.', proofScript), 'https://www.gstatic.com/recaptcha/'];
  const policy = {
    'default-src': `'self'`,
    'script-src': [`'self'`, ...new Set(scripts), ...proof].join(' '),
    'style-src': `'self' 'unsafe-inline'`,
    'img-src': `'self' https: data: blob:`,
    'media-src': `'self' https: blob:`,
    'connect-src': `'self' https: wss:`,
    'frame-src': `'self' https:`,
    'object-src': `'none'`,
    'base-uri': `'self'`,
    'form-action': `'self' https:`,
    'frame-ancestors': `'self'`,
  };
  return {
    'content-security-policy': Object.entries(policy)
      .map(([kind, sources]) => `${kind} ${sources}`)
      .join('; '),
    'x-content-type-options': 'nosniff',
  };
}

function inlineScripts(page: string): string[] {
  const scripts = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, code]) => code!);
  return scripts.map(code => `'sha256-${createHash('sha256').update(code).digest('base64')}'`);
}

/** Push messages are received by their maker's code. */
function importedScripts(worker: string): string[] {
  return [...worker.matchAll(/importScripts\("(https?:[^"]+)"\)/g)].map(([, address]) => address!);
}
