import { platformName, simulatedDesktopWindow } from '../environment/platform.ts';
import { createBrowserShell } from './browser-shell.ts';
import type { NativeShell } from './native-shell.ts';

let shell: NativeShell | undefined;

/** For plain functions. Services take `$NativeShell`. */
export function getNativeShell(): NativeShell {
  shell ??= createBrowserShell();
  return shell;
}

/** To be awaited before anything asks for the shell; a plain page has nothing to wait for. */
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
