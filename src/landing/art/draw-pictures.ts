/**
 * Renders the site's pictures from their drawings. The results are committed, so run this only after changing a
 * drawing: npx tsx src/landing/art/draw-pictures.ts
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import sharp from 'sharp';
import { type HeroSize, heroSizes } from '../frame/hero-sizes.ts';
import { drawAppIcon } from './app-icon.ts';
import { drawCampfireScene } from './campfire-scene.ts';
import { drawFriends } from './friends.ts';
import { drawLightsScene } from './lights-scene.ts';
import { drawLogo } from './logo.ts';
import { mugPictures } from './mug.ts';

const site = resolve(import.meta.dirname, '..');
const pictures = `${site}/pages/pictures`;
const statics = `${site}/public`;
/** The resolution (in dpi) at which a drawing is rendered in its original size. */
const ownDensity = 72;

/** Keeps the sky free for the login card, which is above the fire in narrow windows and beside it in wide ones. */
function drawCampfire({ width, height }: HeroSize) {
  const isWide = width > height;
  const fire = isWide
    ? { x: width * 0.31, y: height * 0.78, scale: height / 900 }
    : { x: width / 2, y: height * 0.865, scale: 0.66 };
  return drawCampfireScene({ width, height, fire });
}

async function writeInBothDensities(name: string, drawing: string, width: number) {
  for (const density of [1, 2]) {
    const picture = sharp(Buffer.from(drawing), { density: 2 * ownDensity }).resize(width * density);
    await picture
      .clone()
      .avif({ quality: density === 1 ? 55 : 42, effort: 4 })
      .toFile(`${pictures}/${name}@${density}x.avif`);
    await picture
      .clone()
      .webp({ quality: density === 1 ? 78 : 64, effort: 4 })
      .toFile(`${pictures}/${name}@${density}x.webp`);
  }
}

mkdirSync(pictures, { recursive: true });
for (const folder of ['_site/app-icons', 'static']) mkdirSync(`${statics}/${folder}`, { recursive: true });

for (const size of new Set([...heroSizes.login, ...heroSizes.start])) {
  const drawing = size.drawing === 'lights' ? drawLightsScene(size) : drawCampfire(size);
  await writeInBothDensities(`${size.drawing}-${size.width}`, drawing, size.width);
}
await writeInBothDensities('logo', drawLogo(), 140);
await writeInBothDensities('friends', drawFriends(), 260);
for (const [name, drawing] of Object.entries(mugPictures)) writeFileSync(`${pictures}/${name}.svg`, drawing);

const icon = (size: number) =>
  sharp(Buffer.from(drawAppIcon()), { density: 2 * ownDensity })
    .resize(size)
    .png({ palette: true })
    .toBuffer();
writeFileSync(`${statics}/_site/app-icons/512.png`, await icon(512));
writeFileSync(`${statics}/static/app-icon.png`, await icon(1024));
// Browsers request the icon from the root folder, too, even without a link to it.
for (const folder of ['_site/', '']) writeFileSync(`${statics}/${folder}favicon.ico`, asIco(await icon(48), 48));

/** Returns an icon file that contains a single picture. */
function asIco(png: Buffer, size: number) {
  const header = Buffer.alloc(22);
  header.writeUInt16LE(1, 2); // file type: icon
  header.writeUInt16LE(1, 4); // number of pictures
  header.writeUInt8(size, 6);
  header.writeUInt8(size, 7);
  header.writeUInt16LE(1, 10); // colour planes
  header.writeUInt16LE(32, 12); // bits per pixel
  header.writeUInt32LE(png.length, 14);
  header.writeUInt32LE(header.length, 18);
  return Buffer.concat([header, png]);
}
