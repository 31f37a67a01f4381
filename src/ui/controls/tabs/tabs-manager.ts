import { LazyMap } from '#core/foundation/caches.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import { makeRandomId } from '#core/foundation/make-random-id.ts';

/** Which panels are mounted: those shown at least once, all of them, or only the active one. */
export type MountingType = 'keepInactive' | 'eager' | 'unmountInactive';
export type TabsVariant = 'auto' | 'fixed' | 'scrollable';

interface TabsManagerOptions {
  activeIndex: number;
  mountingType: MountingType;
  variant: TabsVariant;
  /** Whether the manager itself switches to the chosen tab. If false, its owner has to do so. */
  manageState: boolean;
}

/**
 * The state that tabs and panels share. Each subscribes to its own index, so a switch renders only two tabs and two
 * panels.
 */
export class TabsManager {
  /** Set by `TabsList` and `PanelsList`. */
  tabCount = 0;
  panelCount = 0;
  onChange: ((index: number) => void) | undefined;
  activeIndex: number;

  private readonly id = makeRandomId('tabs');
  private readonly visitedPanels: Set<number>;
  private readonly changesByIndex = new LazyMap((_index: number) => new EventEmitter());
  private readonly activeIndexChanged = new EventEmitter<[number]>();

  constructor(private readonly options: TabsManagerOptions) {
    this.activeIndex = options.activeIndex;
    this.visitedPanels = new Set([options.activeIndex]);
  }

  getTabId(index: number): string {
    return `${this.id}-${index}`;
  }

  numTabs(): number {
    return Math.max(this.tabCount, this.panelCount);
  }

  isScrollable(): boolean {
    const { variant } = this.options;
    return variant === 'scrollable' || (variant === 'auto' && this.numTabs() > 3);
  }

  isActive(index: number): boolean {
    return index === this.activeIndex;
  }

  shouldMountPanel(index: number): boolean {
    return this.options.mountingType === 'eager' || this.isActive(index) || this.visitedPanels.has(index);
  }

  subscribeForIndexChange(index: number, listener: () => void): () => void {
    const subscription = this.changesByIndex.get(index).sub(listener);
    return () => subscription.dispose();
  }

  subscribeForActiveIndexChange(listener: (index: number) => void): () => void {
    const subscription = this.activeIndexChanged.sub(listener);
    return () => subscription.dispose();
  }

  /**
   * `fromProp` marks a change by the owner. A choice by the member is only reported if the owner controls the index.
   */
  setTabActive(index: number, fromProp = false): void {
    if (!fromProp) this.onChange?.(index);
    if (!fromProp && !this.options.manageState) return;

    const lastIndex = this.activeIndex;
    this.activeIndex = index;
    this.visitedPanels.add(lastIndex);
    this.activeIndexChanged.emit(index);
    this.notifySubscribers([index, lastIndex]);
  }

  /** Mounts a panel before it slides into view. */
  willBecomeActive(index: number): void {
    if (this.visitedPanels.has(index)) return;
    this.visitedPanels.add(index);
    this.notifySubscribers([index]);
  }

  /** Called when the panels have stopped moving, so that hidden ones can be unmounted. */
  animationDone(): void {
    if (this.options.mountingType !== 'unmountInactive') return;
    const hidden = [...this.visitedPanels].filter(index => !this.isActive(index));
    for (const index of hidden) this.visitedPanels.delete(index);
    this.notifySubscribers(hidden);
  }

  private notifySubscribers(indices: readonly number[]): void {
    for (const index of indices) this.changesByIndex.get(index).emit();
  }
}
