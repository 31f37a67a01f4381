import type { NativeShell, ShellPlatform } from './native-shell.ts';
import { SimulatedPhone } from './simulated-phone.ts';

/**
 * Window messages by which a walk plays the phone. The client posts a "call" for everything it asks of the shell;
 * the walk posts an "event", or the "answer" that calls of that name get from then on.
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
