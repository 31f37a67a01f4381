/** Prints the headers that a host should send along with the built site. */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { loadEnv } from 'vite';
import { namesScripts, siteHeaders, userPageHeaders } from './build/site-headers.ts';

const project = fileURLToPath(new URL('..', import.meta.url));
const dist = `${project}dist/`;
/**
 * Needs a finished build, since a missing folder throws. The paths are relative to `dist`, which
 * is why it is put in front again for reading.
 */
const files = readdirSync(dist, { recursive: true, encoding: 'utf8' });
const texts = files.filter(namesScripts).map(file => readFileSync(dist + file, 'utf8'));
/**
 * The last argument is a prefix: only variables that start with it are returned. If the variable
 * isn't set, `proofScript` is undefined.
 */
const { VITE_RECAPTCHA_SCRIPT: proofScript } = loadEnv('production', project, 'VITE_RECAPTCHA_');
const headers = {
  'index.html, also as the answer to other paths': siteHeaders(texts, { proofScript, isClient: true }),
  'all other files': siteHeaders(texts, { proofScript }),
  'pages made by members, if they are on the same host': userPageHeaders,
};
for (const [files, values] of Object.entries(headers)) {
  console.log(`# ${files}`);
  for (const [name, value] of Object.entries(values)) console.log(`${name}: ${value}`);
  console.log();
}
