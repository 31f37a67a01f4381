import { fileURLToPath } from 'node:url';
import { type BrowserContextOptions, chromium, type Page } from '@playwright/test';
import { preview } from 'vite';
import { ControlClient } from '../../local-service/control-client.ts';
import { startLocalService } from '../../local-service/start-local-service.ts';
import { findBrowser } from '../find-browser.ts';

const galleryConfig = fileURLToPath(new URL('../../src/ui/gallery/vite.config.ts', import.meta.url));

export const phone = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true };

/** Returns an entry of the navigation bar in a wide window, regardless of its badge. */
export const entry = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Navigation' }).getByRole('button', { name: new RegExp(`^${name}`) });

/** Opens the pages for a measurement. The browser and the servers are only started when they are needed. */
export class Stage {
  private readonly endings: (() => Promise<unknown>)[] = [];
  private readonly browser = this.start(
    () => chromium.launch({ executablePath: findBrowser() }),
    browser => browser.close(),
  );
  private readonly gallery = this.start(
    () => preview({ configFile: galleryConfig, logLevel: 'error', preview: { host: '127.0.0.1', port: 0 } }),
    server => server.close(),
  );
  private readonly service = this.start(
    () => startLocalService({ isCompressing: true }),
    service => service.close(),
  );

  async openPlainPage(options?: BrowserContextOptions): Promise<Page> {
    const page = await this.openPage(options);
    await page.goto('about:blank');
    return page;
  }

  async openGallery(name: string, options?: BrowserContextOptions): Promise<Page> {
    const page = await this.openPage(options);
    await page.goto(`${(await this.gallery()).resolvedUrls!.local[0]}?page=${name}`);
    return page;
  }

  /** Opens a page for a first visit, without cached files. */
  async openSite(options?: BrowserContextOptions): Promise<{ page: Page; origin: string }> {
    const { origin } = await this.service();
    return { page: await this.openPage(options), origin };
  }

  /** Opens the real client with a logged-in member. `control` changes the state of the community. */
  async openClient(nick = 'Anna', options?: BrowserContextOptions): Promise<{ page: Page; control: ControlClient }> {
    const { origin } = await this.service();
    const answer = await fetch(`${origin}/logincheck.html`, {
      method: 'POST',
      headers: { 'X-Requested-With': 'XMLHttpRequest' },
      body: new URLSearchParams({ nick, pwd: 'murvels', resultAsJSON: 'true', isAjax: 'true' }),
    });
    const { jwt } = await answer.json();
    const page = await this.openPage(options);
    await page.addInitScript(token => localStorage.setItem('mvJwt', token), jwt);
    await page.goto(origin);
    await page.waitForSelector('#safe-area-inset-top', { state: 'attached' });
    return { page, control: new ControlClient(origin) };
  }

  async close(): Promise<void> {
    for (const end of this.endings.reverse()) await end();
  }

  private async openPage(options?: BrowserContextOptions): Promise<Page> {
    const browser = await this.browser();
    const context = await browser.newContext({
      viewport: { width: 1200, height: 850 },
      locale: 'de-DE',
      serviceWorkers: 'block',
      ...options,
    });
    // The runner of this script adds calls of `__name` to functions, also to those that run in the page.
    await context.addInitScript('globalThis.__name = value => value');
    return context.newPage();
  }

  private start<T>(begin: () => Promise<T>, end: (started: T) => Promise<unknown>): () => Promise<T> {
    let started: Promise<T> | undefined;
    return () => {
      if (!started) {
        started = begin();
        this.endings.push(async () => end(await started!));
      }
      return started;
    };
  }
}
