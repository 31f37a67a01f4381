import { platformName, simulatedDesktopWindow } from '../environment/platform.ts';
import { createBrowserShell } from './browser-shell.ts';
import type { NativeShell } from './native-shell.ts';

let shell: NativeShell | undefined;

/** Returns the device interface, for code outside of services. Services inject `$NativeShell`. */
export function getNativeShell(): NativeShell {
  shell ??= createBrowserShell();
  return shell;
}

/** Must be awaited before the device interface is used. Resolves at once unless another platform is simulated. */
export async function connectNativeShell(): Promise<void> {
  if (typeof __SIMULATED_SHELL__ === 'undefined' || !__SIMULATED_SHELL__) return;
  if (platformName !== 'web') {
    const { createSimulatedShell } = await import('./simulated-shell.ts');
    shell = createSimulatedShell(platformName);
  }
  if (simulatedDesktopWindow) {
    const { createSimulatedDesktopHost } = await import('./simulated-desktop-host.ts');
    window.messengerSystemAppInterface = createSimulatedDesktopHost(simulatedDesktopWindow === 'sidebar');
  }
}
