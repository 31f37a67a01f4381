/** Prints the compressed size of everything that is loaded when the site is opened. Fails if it exceeds its budget. */
import { readFileSync, statSync } from 'node:fs';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium } from '@playwright/test';
import { startLocalService } from '../local-service/start-local-service.ts';
import { findBrowser } from './find-browser.ts';

const DIST = fileURLToPath(new URL('../dist/', import.meta.url));
/**
 * Any other extension counts as a picture, see `kindOf`.
 */
const KINDS: Readonly<Record<string, string>> = { '.js': 'script', '.css': 'style', '.html': 'page', '.woff2': 'font' };
const INCOMPRESSIBLE = new Set(['font', 'picture']);

interface Start {
  readonly name: string;
  readonly path: string;
  /** Whether the file belongs to this page. The client and the landing pages have separate budgets. */
  readonly isOurs: (file: string) => boolean;
  /**
   * Only these kinds count towards the budget. The others still appear in the printed list.
   */
  readonly kinds: readonly string[];
  /** In kB. */
  readonly budget: number;
  /** Maximum number of requests, including those to the service. */
  readonly mostRequests?: number;
  /** The element whose appearance ends the measurement. Defaults to the page's `load` event. */
  readonly arrival?: string;
  readonly isLoggedIn?: boolean;
}

const isLanding = (file: string) => file.startsWith('/_site/') || file.startsWith('/landing-page/');
const isClient = (file: string) => !isLanding(file);
/** Files that are loaded while the first bundle starts, but only needed after the login. */
const isFollower = (file: string) => /\/(login|channel)-[^/]+$/.test(file);

const starts: readonly Start[] = [
  {
    name: 'Login page, its script',
    path: '/landing-page/login/index.html',
    isOurs: isLanding,
    kinds: ['script'],
    budget: 18,
  },
  {
    name: 'Registration, its script',
    path: '/landing-page/index.html',
    isOurs: isLanding,
    kinds: ['script'],
    budget: 25,
  },
  {
    name: 'Client, first bundle',
    path: '/',
    // A file such as `/assets/channel-x1.js` is left out here, but counts in the two logged-in
    // starts below.
    isOurs: file => isClient(file) && !isFollower(file),
    kinds: ['script'],
    budget: 230,
    arrival: '#root > *',
  },
  {
    name: 'Client, until the first logged-in layout',
    path: '/',
    isOurs: isClient,
    kinds: ['script', 'style', 'page'],
    budget: 450,
    isLoggedIn: true,
    arrival: '#safe-area-inset-top',
  },
  {
    name: 'Client, until the first line of chat',
    path: '/',
    isOurs: isClient,
    kinds: ['script', 'style', 'page'],
    budget: 500,
    mostRequests: 24,
    isLoggedIn: true,
    arrival: '.ChannelMessage',
  },
];

/**
 * Fonts and pictures count at their size on disk, as they are compressed already. A kB is 1000
 * bytes here, so 230,000 bytes fill a budget of 230.
 */
function gzipKilobytes(file: string): number {
  const content = readFileSync(join(DIST, file));
  return (INCOMPRESSIBLE.has(kindOf(file)) ? content.length : gzipSync(content, { level: 9 }).length) / 1000;
}

const kindOf = (file: string) => KINDS[extname(file)] ?? 'picture';

/**
 * Maps an address to a file of the build, without its query: `/` becomes `/index.html`. Requests
 * that the service answers itself have no such file and give undefined, as does a folder.
 */
function builtFile(address: string): string | undefined {
  const { pathname } = new URL(address);
  const file = pathname.endsWith('/') ? `${pathname}index.html` : pathname;
  return statSync(join(DIST, file), { throwIfNoEntry: false })?.isFile() ? file : undefined;
}

/** Records the time inside the page. If the machine is busy, the test would notice it too late and count more files. */
function noteArrival(selector: string): void {
  // Browsers keep 250 entries by default and drop the rest, which would make the count too low.
  performance.setResourceTimingBufferSize(1000);
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector(selector)) return;
    performance.mark('arrival');
    // Without this, later changes would set further marks.
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}

/**
 * Runs inside the page. What counts is when a request began: with the arrival at 800 ms, one begun
 * at 790 is listed even if it ended at 900, one begun at 810 isn't. The page itself isn't among
 * the resource entries, so its address is put in front.
 */
function listAddressesUntilArrival(): string[] {
  const [visit] = performance.getEntriesByType('navigation') as [PerformanceNavigationTiming];
  const arrival = performance.getEntriesByName('arrival')[0]?.startTime ?? visit.loadEventStart;
  const requests = performance.getEntriesByType('resource').filter(({ startTime }) => startTime <= arrival);
  return [visit.name, ...requests.map(({ name }) => name)];
}

/**
 * Each start gets a new context and with it an empty cache, so nothing is missing because an
 * earlier start had loaded it. Both init scripts have to be added before the page is opened, or
 * the client would start logged out and the arrival could go unnoticed.
 */
async function measure(browser: Browser, origin: string, start: Start, deviceToken: string | undefined) {
  const context = await browser.newContext({ baseURL: origin, serviceWorkers: 'block', locale: 'de-DE' });
  if (deviceToken) await context.addInitScript(token => localStorage.setItem('mvJwt', token), deviceToken);
  const page = await context.newPage();
  if (start.arrival) await page.addInitScript(noteArrival, start.arrival);
  await page.goto(start.path);
  if (start.arrival) await page.waitForSelector(start.arrival, { state: 'attached' });
  await page.waitForLoadState('networkidle'); // a request is only listed once it has been answered
  const addresses = await page.evaluate(listAddressesUntilArrival);
  await context.close();

  // As a set, so a file requested twice is weighed once. The request count below uses the full
  // list instead, with repeated requests and those to the service.
  const files = new Set(
    addresses
      .map(builtFile)
      .filter(file => file !== undefined)
      .filter(start.isOurs),
  );
  const sizes = new Map<string, number>();
  for (const file of files) sizes.set(kindOf(file), (sizes.get(kindOf(file)) ?? 0) + gzipKilobytes(file));
  return { sizes, requestCount: addresses.length };
}

async function logIn(origin: string): Promise<string> {
  const response = await fetch(`${origin}/logincheck.html`, {
    method: 'POST',
    headers: { 'X-Requested-With': 'XMLHttpRequest' },
    body: new URLSearchParams({ nick: 'Anna', pwd: 'murvels', resultAsJSON: 'true', isAjax: 'true' }),
  });
  return (await response.json()).jwt;
}

const service = await startLocalService();
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  // One login serves all starts that need it. The others get no token and see the page logged out.
  const deviceToken = await logIn(service.origin);
  for (const start of starts) {
    const { sizes, requestCount } = await measure(
      browser,
      service.origin,
      start,
      start.isLoggedIn ? deviceToken : undefined,
    );
    // A kind that wasn't loaded adds 0. With 300 kB of scripts, 60 of styles, 5 of pages and 40 of
    // fonts, a start that counts the first three comes to 365.
    const counted = start.kinds.reduce((sum, kind) => sum + (sizes.get(kind) ?? 0), 0);
    const list = [...sizes].map(([kind, size]) => `${kind} ${size.toFixed(1)}`).join(', ');
    // Without a maximum, the comparison with infinity can't fail.
    const { budget, mostRequests = Number.POSITIVE_INFINITY } = start;
    // Reaching a budget exactly is still allowed.
    const isOver = counted > budget || requestCount > mostRequests;
    const requests = start.mostRequests ? `, ${requestCount} of ${mostRequests} requests` : '';
    console.log(`${isOver ? '✗' : '✓'} ${start.name}: ${counted.toFixed(1)} of ${budget} kB${requests} (${list})`);
    // Sets the code instead of exiting, so the remaining starts are still measured and the
    // `finally` block runs.
    if (isOver) process.exitCode = 1;
  }
} finally {
  await browser.close();
  await service.close();
}
