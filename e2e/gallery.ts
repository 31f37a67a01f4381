import { fileURLToPath } from 'node:url';
import { test as base, expect, type Page } from '@playwright/test';
import { preview } from 'vite';

/** Serves the built gallery of the component library. */
export const test = base.extend<object, { gallery: string }>({
  gallery: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright wants the pattern to tell what a fixture needs
    async ({}, use) => {
      const configFile = fileURLToPath(new URL('../src/ui/gallery/vite.config.ts', import.meta.url));
      const server = await preview({ configFile, logLevel: 'error', preview: { host: '127.0.0.1', port: 0 } });
      await use(server.resolvedUrls!.local[0]!);
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ gallery }, use) => use(gallery),
});

export { expect };

export async function openGallery(page: Page, name: string, theme = 'light'): Promise<void> {
  await page.goto(`?page=${name}&theme=${theme}`);
}
