import type { Page, Route } from '@playwright/test';
import sharp from 'sharp';

/**
 * Members show photos, the local community has drawings: each is laid out anew in every place, and some move. They would be
 * measured in place of what shows them.
 */
export async function showPhotos(page: Page): Promise<void> {
  const photos = new Map<string, Promise<Buffer>>();
  const develop = async (route: Route) => {
    const drawing = await route.fetch();
    return sharp(await drawing.body())
      .png()
      .toBuffer();
  };
  await page.route(/\/(profile-pictures|pics)\//, async route => {
    const request = route.request();
    if (request.resourceType() !== 'image') return route.fallback();
    const photo = photos.get(request.url()) ?? develop(route);
    photos.set(request.url(), photo);
    const headers = { 'cache-control': 'max-age=3600' };
    return route.fulfill({ contentType: 'image/png', headers, body: await photo });
  });
  await page.reload();
}
