import type { Page } from '@playwright/test';

/** Presses the way to a page of the settings, each button by its name. */
export async function openSettings(page: Page, ...names: string[]): Promise<void> {
  if (page.viewportSize()!.width < 500) await page.getByText('Menü').click();
  await page.getByText('Einstellungen', { exact: true }).last().click();
  await page.getByRole('button', { name: 'Kontaktfilter', exact: true }).waitFor(); // until then, only the navigation has the names
  for (const name of names) await page.getByRole('button', { name, exact: true }).last().click();
}
