import { enqueueAdTask } from '#core/environment/prompt-queue.ts';
import type { NativeShell } from '#core/native/native-shell.ts';

let initialization: Promise<void> | undefined;

/**
 * Initializes the ad kit once per page load; later calls share the result. After a failure, the next call tries again.
 */
export function initializeAdKit(shell: NativeShell): Promise<void> {
  initialization ??= initialize(shell).catch(error => {
    initialization = undefined;
    throw error;
  });
  return initialization;
}

async function initialize(shell: NativeShell): Promise<void> {
  await requestTrackingPermission(shell);
  const { ads } = shell;
  const consent = ads.onConsentNeeded.sub(() => ads.showConsentDialogIfNeeded());
  try {
    await ads.setDebugEnabled(false);
    await ads.setDebugShakeEnabled(true);
    await ads.initWithConfiguration({
      useGeoLocation: true,
      consentRequired: true,
      consent: { type: 'managedCMPGoogle', nonIABConsent: 'obtained' },
    });
    await ads.muteVideoAds(true);
  } catch (error) {
    consent.dispose();
    throw error;
  }
}

/** Asks for permission to track, which iOS requires since version 14. */
async function requestTrackingPermission({ platform, device, tracking }: NativeShell): Promise<void> {
  if (platform !== 'ios') return;
  const { osVersion } = await device.getInfo();
  if (Number.parseInt(osVersion, 10) < 14) return;
  await enqueueAdTask(async () => {
    if ((await tracking.getStatus()) === 'notDetermined') await tracking.requestPermission();
  });
}
