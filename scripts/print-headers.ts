/** Prints the headers that a host should send along with the built site. */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { loadEnv } from 'vite';
import { namesScripts, siteHeaders } from './build/site-headers.ts';

const project = fileURLToPath(new URL('..', import.meta.url));
const dist = `${project}dist/`;
const files = readdirSync(dist, { recursive: true, encoding: 'utf8' });
const texts = files.filter(namesScripts).map(file => readFileSync(dist + file, 'utf8'));
const { VITE_RECAPTCHA_SCRIPT } = loadEnv('production', project, 'VITE_RECAPTCHA_');
for (const [name, value] of Object.entries(siteHeaders(texts, VITE_RECAPTCHA_SCRIPT))) console.log(`${name}: ${value}`);
