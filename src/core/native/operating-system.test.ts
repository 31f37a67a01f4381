/*
 * Checks the detection with typical user agents, several of which name more than one system, so
 * the order of the patterns matters.
 */
import { expect, test } from 'vitest';
import { detectOperatingSystem } from './operating-system.ts';

// The two Macintosh rows differ only in their touch points: 5 means an iPad, 0 a Mac. Windows
// keeps its name despite 10.
test.each([
  ['Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/126.0 Mobile', 5, 'android'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Version/17.5 Safari', 5, 'ios'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Version/17.5 Safari', 5, 'ios'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Version/17.5 Safari', 0, 'macos'],
  ['Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/126.0', 10, 'windows'],
  ['Mozilla/5.0 (X11; Linux x86_64; rv:127.0) Gecko/20100101 Firefox/127.0', 0, 'linux'],
  ['Something else', 0, 'unknown'],
])('%s runs on %s', (userAgent, maxTouchPoints, system) => {
  expect(detectOperatingSystem({ userAgent, maxTouchPoints })).toBe(system);
});
