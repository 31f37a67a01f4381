import type { Page } from '@playwright/test';

/** Opens the settings and then presses the buttons with the given names, one after the other. */
export async function openSettings(page: Page, ...names: string[]): Promise<void> {
  if (page.viewportSize()!.width < 500) await page.getByText('Menü').click();
  await page.getByText('Einstellungen', { exact: true }).last().click();
  await page.getByRole('button', { name: 'Kontaktfilter', exact: true }).waitFor(); // before that, only the navigation has buttons with these names
  for (const name of names) await page.getByRole('button', { name, exact: true }).last().click();
}
