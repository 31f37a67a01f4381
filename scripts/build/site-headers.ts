import { createHash } from 'node:crypto';

/**
 * What a host should send along with the built pages. Apps, pictures and the community's servers may stand on any host,
 * code may not: beside the site's own files only the scripts written into its pages run, and the proof of a human.
 */
export function siteHeaders(pages: readonly string[]): Record<string, string> {
  const policy = {
    'default-src': `'self'`,
    'script-src': `'self' ${inlineScripts(pages).join(' ')} https://www.google.com/recaptcha/ https://www.gstatic.com/recaptcha/`,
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

function inlineScripts(pages: readonly string[]): string[] {
  const scripts = pages.flatMap(page => [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, code]) => code!));
  return [...new Set(scripts)].map(code => `'sha256-${createHash('sha256').update(code).digest('base64')}'`);
}
