import type { NativeShell, ShellPlatform } from './native-shell.ts';
import { SimulatedPhone } from './simulated-phone.ts';

/**
 * Window messages with which a test simulates a phone. The client posts a "call" for every function that it calls. The
 * test posts an "event", or an "answer" for all further calls of a function.
 */
export type ShellMessage =
  | { readonly shell: 'call'; readonly name: string; readonly args: readonly unknown[] }
  | { readonly shell: 'event'; readonly name: string; readonly args?: [unknown?, unknown?] }
  | { readonly shell: 'answer'; readonly name: string; readonly value: unknown };

export function createSimulatedShell(platform: ShellPlatform): NativeShell {
  const phone = new SimulatedPhone(platform, (name, args) => {
    window.postMessage({ shell: 'call', name, args } satisfies ShellMessage, location.origin);
  });
  window.addEventListener('message', ({ source, data }: MessageEvent<ShellMessage | undefined>) => {
    if (source !== window) return;
    if (data?.shell === 'event') phone.emit(data.name, ...(data.args ?? []));
    if (data?.shell === 'answer') phone.answer(data.name, data.value);
  });
  return phone.shell;
}
