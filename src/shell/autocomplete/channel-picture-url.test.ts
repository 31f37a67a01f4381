import { expect, test } from 'vitest';
import { resolveChannelPictureUrl } from './channel-picture-url.ts';

test.each([
  ['pics/flirt.png', 'http://localhost/res/picsm/flirt.png'],
  ['pics/fotos/a-myc0l0p&b.jpg', 'http://localhost/pics/fotos/a-myc0m0p&b.jpg'],
  ['//pictures.example/a.png', 'https://pictures.example/a.png'],
  ['https://pictures.example/a.png', 'https://pictures.example/a.png'],
  ['pics/a-long...name.png?size=2', 'http://localhost/res/picsm/a-long.png'],
  ['pics/a-long.png...', 'http://localhost/res/picsm/a-long.png'],
  ['pics/flirt-', undefined],
  ['', undefined],
])('the small picture named %j is at %j', (path, url) => {
  expect(resolveChannelPictureUrl(path, true)).toBe(url);
});
