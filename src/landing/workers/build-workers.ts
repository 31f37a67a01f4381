/** The last step of a build: writes the service workers. One of them lists the files created by the earlier steps. */
import { resolve } from 'node:path';
import { loadEnv } from 'vite';
import { writeLandingServiceWorker } from './landing-service-worker.ts';
import { writeMessagingServiceWorker } from './messaging-service-worker.ts';

const project = resolve(import.meta.dirname, '../../..');
const site = `${project}/dist`;

await writeLandingServiceWorker(site);
writeMessagingServiceWorker(site, loadEnv('production', project, 'VITE_PUSH_'));
