import { expect, test, vi } from 'vitest';
import type { LocationService } from '../location/location-service.ts';
import { OverlayService } from './overlay-service.ts';

test('a new overlay is on top, even if the clock has been set back', () => {
  const service = new OverlayService({ currentLocation: undefined } as unknown as LocationService);
  const first = service.showOverlay({ view: 'first' });
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 60_000);
  const second = service.showOverlay({ view: 'second' });
  clock.mockRestore();
  expect(service.overlays).toEqual([first, second]);
});
