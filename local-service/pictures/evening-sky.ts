/*
 * Paints one fixed picture and encodes it as a PNG by hand. `paint` fills rows with the colours
 * from `colorAt`, compresses them and frames each part with `chunk`. The result is kept, so
 * callers share one array.
 */
import { crc32, deflateSync } from 'node:zlib';

const WIDTH = 480;
const HEIGHT = 640;

let painted: Uint8Array | undefined;

/** Returns a picture of a sunset over water. It is calculated pixel by pixel, because a snap must be a PNG. */
export function eveningSky(): Uint8Array {
  painted ??= paint();
  return painted;
}

function paint(): Uint8Array {
  // Each row has an extra byte in front for PNG's filter type, which stays 0 for none.
  const rows = Buffer.alloc((WIDTH * 3 + 1) * HEIGHT);
  for (let y = 0; y < HEIGHT; y++) {
    for (let x = 0; x < WIDTH; x++) {
      const color = colorAt(x, y);
      for (const [channel, value] of color.entries()) rows[y * (WIDTH * 3 + 1) + 1 + x * 3 + channel] = value;
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(WIDTH, 0);
  header.writeUInt32BE(HEIGHT, 4);
  header.set([8, 2, 0, 0, 0], 8);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function colorAt(x: number, y: number): readonly number[] {
  const horizon = HEIGHT * 0.62;
  const isWater = y > horizon;
  // 0 at the horizon, 1 at the upper or lower edge of the picture.
  const height = isWater ? (y - horizon) / (HEIGHT - horizon) : 1 - y / horizon;
  const sun = Math.hypot(x - WIDTH / 2, y - horizon + 60);
  const glitter = isWater && Math.abs(x - WIDTH / 2) < 50 + 30 * Math.sin(y / 5) && y % 11 < 5;
  if ((sun < 70 && !isWater) || glitter) return [255, 226, 158];
  const glow = Math.max(0, 1 - sun / 360) * 60;
  // Bytes wrap around above 255: where the sun meets the horizon, red is about 293, which would be
  // stored as 37.
  return [245 - height * 160 + glow, 150 - height * 90 + glow, 120 + height * 30].map(value =>
    Math.min(255, value * (isWater ? 0.6 : 1)),
  );
}

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(body.length + 8);
  frame.writeUInt32BE(data.length, 0);
  frame.set(body, 4);
  // The checksum covers the type and the data, but not the length.
  frame.writeUInt32BE(crc32(body) >>> 0, body.length + 4);
  return frame;
}
