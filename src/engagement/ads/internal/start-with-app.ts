import { delay } from '#core/foundation/delay.ts';
import { getNativeShell } from '#core/native/current-shell.ts';
import { deviceStorage } from '#shared/device-storage.ts';
import { initializeAdKit } from './ad-kit.ts';

const doneKey = 'adsAppStartInitDone';

/**
 * When the app is new on a device, the system's question about tracking comes before the login, and at a moment when
 * the app is in front. What fails is tried again at the next start.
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
