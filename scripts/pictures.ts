/** Creates the screenshots for the README, using the local community. */
import { mkdir } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { type BrowserContextOptions, chromium } from '@playwright/test';
import sharp from 'sharp';
import { startLocalService } from '../local-service/start-local-service.ts';
import { findBrowser } from './find-browser.ts';

/**
 * Ends with a slash, so a file name can be appended directly.
 */
const folder = fileURLToPath(new URL('../pictures/', import.meta.url));

/**
 * Each key becomes a file name. `path` is split off below, and the rest goes to the browser as
 * page options. The phone's scale factor of 2 turns 390 × 800 into a picture of 780 × 1600 pixels.
 */
const pictures: Readonly<Record<string, BrowserContextOptions & { path: string }>> = {
  desk: { viewport: { width: 1280, height: 800 }, path: '/' },
  phone: { viewport: { width: 390, height: 800 }, deviceScaleFactor: 2, isMobile: true, hasTouch: true, path: '/' },
};

const service = await startLocalService({ isBustling: true });
const browser = await chromium.launch({ executablePath: findBrowser() });
try {
  await mkdir(folder, { recursive: true });
  for (const [name, { path, ...options }] of Object.entries(pictures)) {
    const page = await browser.newPage({ locale: 'de-DE', timezoneId: 'Europe/Berlin', ...options });
    // Init scripts run in every frame, but only the top one should set this, before the page's own
    // scripts read it.
    await page.addInitScript(() => self === top && localStorage.setItem('hasOnceLoggedIn', 'true'));
    await page.goto(service.origin + path);
    const form = page.frameLocator('#landing-frame');
    await form.getByPlaceholder('Dein Nickname').fill('Anna');
    await form.getByPlaceholder('Passwort', { exact: true }).fill('murvels');
    await form.getByRole('button', { name: 'Einloggen' }).click();
    // A visible chat message shows that the login has gone through.
    await page.locator('.ChannelMessage').last().waitFor();
    if (name === 'desk') await page.getByRole('button', { name: /^Messenger/ }).click();
    await page.waitForTimeout(4000); // until pictures and apps are loaded
    const file = `${folder}${name}.webp`;
    // `toFile` reports the size of the written file in bytes, so 84,300 is printed as 84 kB.
    const { size } = await sharp(await page.screenshot())
      .webp({ quality: 80 })
      .toFile(file);
    console.log(`${name}.webp: ${Math.round(size / 1000)} kB`);
  }
} finally {
  // Also reached when a picture fails, so that neither browser nor service is left running.
  await browser.close();
  await service.close();
}
