/** Prints the headers that a host should send along with the built site. */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { siteHeaders } from './build/site-headers.ts';

const dist = fileURLToPath(new URL('../dist/', import.meta.url));
const files = readdirSync(dist, { recursive: true, encoding: 'utf8' });
const pages = files.filter(file => file.endsWith('.html')).map(page => readFileSync(dist + page, 'utf8'));
for (const [name, value] of Object.entries(siteHeaders(pages))) console.log(`${name}: ${value}`);
