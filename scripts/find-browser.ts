import { type ExecFileSyncOptions, execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The headless shell is the same browser without its windows, and opens a page in a third of the time. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
];
const USUAL_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/snap/bin/chromium',
];

function onPath(name: string): string | undefined {
  return (process.env.PATH ?? '')
    .split(delimiter)
    .map(folder => join(folder, name))
    .find(file => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

const installed = () => NAMES.map(onPath).find(Boolean) ?? USUAL_PLACES.find(existsSync);

/**
 * Returns the path of the browser for tests and measurements. If there is none, installs the one from Debian if
 * possible.
 */
export function findBrowser(): string {
  const known = process.env.CHROMIUM_PATH ?? installed();
  if (known) return known;

  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('No Chromium here: installing the package "chromium-headless-shell" …');
    const quietly: ExecFileSyncOptions = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    };
    execFileSync('apt-get', ['update', '-q'], quietly);
    execFileSync('apt-get', ['install', '-yq', '--no-install-recommends', 'chromium-headless-shell'], quietly);
    const fresh = installed();
    if (fresh) return fresh;
  }
  throw new Error(
    'No Chromium found: install one (Debian: apt-get install chromium-headless-shell) or name it in CHROMIUM_PATH.',
  );
}
