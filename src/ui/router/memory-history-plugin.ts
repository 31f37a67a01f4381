import { type HistoryEntry, HistoryPluginBase, type HistoryStart, type HistoryUpdate } from './history-plugin.ts';

/** Keeps the stack in memory for as long as the router is mounted. */
export class MemoryHistoryPlugin extends HistoryPluginBase {
  private stack: readonly HistoryEntry[] = [];

  init({ rootPath, initialPath }: HistoryStart): HistoryUpdate {
    this.push({ path: rootPath, params: {} });
    if (initialPath !== undefined) this.push({ path: initialPath });
    return this.getState();
  }

  getState(): HistoryUpdate {
    return { stack: this.stack, rootViewVisible: this.stack.length === 1 };
  }

  push({ path, params }: Omit<HistoryEntry, 'key'>): void {
    this.change([...this.stack, { path, params, key: this.generateKey() }]);
  }

  pop(): void {
    if (this.stack.length > 1) this.change(this.stack.slice(0, -1));
  }

  popRouteWithKey(key: string): void {
    this.change(this.stack.filter(entry => entry.key !== key));
  }

  private change(stack: readonly HistoryEntry[]): void {
    this.stack = stack;
    this.notifyObservers(this.getState());
  }
}
