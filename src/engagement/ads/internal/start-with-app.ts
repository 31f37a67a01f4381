import { delay } from '#core/foundation/delay.ts';
import { getNativeShell } from '#core/native/current-shell.ts';
import { deviceStorage } from '#shared/device-storage.ts';
import { initializeAdKit } from './ad-kit.ts';

const doneKey = 'adsAppStartInitDone';

/**
 * Initializes the ad kit at the first start on a device, so that the system asks for permission to track before the
 * login. Waits until the app is in front. After a failure, the next start tries again.
 */
export async function startWithApp(): Promise<void> {
  if (deviceStorage.getItem(doneKey) === 'true') return;
  const shell = getNativeShell();
  try {
    await delay(1000);
    let isActive = await shell.app.isActive();
    while (!isActive) isActive = Boolean(await shell.app.onActiveChange.waitOne());
    await initializeAdKit(shell);
    deviceStorage.setItem(doneKey, 'true');
  } catch {}
}
