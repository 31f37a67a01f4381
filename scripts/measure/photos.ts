import type { Page, Route } from '@playwright/test';
import sharp from 'sharp';

/**
 * Replaces the SVG drawings of the local community by photos, which real members have. Browsers render each drawing
 * separately, and some are animated, which would distort the measurement.
 */
export async function showPhotos(page: Page): Promise<void> {
  const photos = new Map<string, Promise<Buffer>>();
  const convert = async (route: Route) => {
    const drawing = await route.fetch();
    return sharp(await drawing.body())
      .png()
      .toBuffer();
  };
  await page.route(/\/(profile-pictures|pics)\//, async route => {
    const request = route.request();
    if (request.resourceType() !== 'image') return route.fallback();
    const photo = photos.get(request.url()) ?? convert(route);
    photos.set(request.url(), photo);
    const headers = { 'cache-control': 'max-age=3600' };
    return route.fulfill({ contentType: 'image/png', headers, body: await photo });
  });
  await page.reload();
}
