import { writeFileSync } from 'node:fs';

/** The web configuration of the push project, with the build setting for each value. */
const settings = {
  apiKey: 'VITE_PUSH_API_KEY',
  authDomain: 'VITE_PUSH_AUTH_DOMAIN',
  databaseURL: 'VITE_PUSH_DATABASE_URL',
  projectId: 'VITE_PUSH_PROJECT_ID',
  storageBucket: 'VITE_PUSH_STORAGE_BUCKET',
  messagingSenderId: 'VITE_PUSH_SENDER_ID',
  appId: 'VITE_PUSH_APP_ID',
  measurementId: 'VITE_PUSH_MEASUREMENT_ID',
};

/**
 * Writes the service worker that receives push messages while no page is open. Skipped if the deployment has no push
 * project.
 */
export function writeMessagingServiceWorker(site: string, values: Record<string, string | undefined>) {
  const missing = Object.values(settings).filter(name => !values[name]);
  if (missing.length > 0) {
    const isBegun = missing.length < Object.keys(settings).length;
    if (isBegun) console.warn(`No push messages: ${missing.join(', ')} not set`);
    return;
  }
  const configuration = Object.fromEntries(Object.entries(settings).map(([field, name]) => [field, values[name]]));
  // The SDK is loaded from its vendor, or from a host of our own that serves copies under the same paths.
  const sdk = `${values.VITE_PUSH_SDK_HOST ?? 'https://www.gstatic.com'}/firebasejs/7.3.0`;
  writeFileSync(
    `${site}/firebase-messaging-sw.js`,
    `importScripts(${JSON.stringify(`${sdk}/firebase-app.js`)});
importScripts(${JSON.stringify(`${sdk}/firebase-messaging.js`)});
firebase.initializeApp(${JSON.stringify(configuration, null, 2)});
firebase.messaging();
`,
  );
}
