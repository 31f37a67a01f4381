import { useMemo, useSyncExternalStore } from 'react';
import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import { EventEmitter } from '#core/foundation/event-emitter.ts';
import type { NavBarConfig, RouteConfig } from './route-config.ts';

/**
 * Stores how the screens of one router configure their title bars. A change only renders the title bar of that screen
 * again.
 */
export class NavBarConfigs {
  private readonly byScreen = new Map<string, NavBarConfig>();
  private readonly changed = new EventEmitter();

  readonly subscribe = (listener: () => void): (() => void) => {
    const subscription = this.changed.sub(listener);
    return () => subscription.dispose();
  };

  get(screenKey: string): NavBarConfig | undefined {
    return this.byScreen.get(screenKey);
  }

  configure(screenKey: string, config: NavBarConfig): void {
    this.set(screenKey, { ...this.byScreen.get(screenKey), ...config });
  }

  /**
   * Changes some fields and returns a function that restores them. Fields that were changed again in the meantime are
   * left alone.
   */
  update(screenKey: string, config: NavBarConfig): () => void {
    const before = this.byScreen.get(screenKey) ?? {};
    this.configure(screenKey, config);
    return () => this.set(screenKey, undoUpdate(config, before, this.byScreen.get(screenKey) ?? {}));
  }

  private set(screenKey: string, config: NavBarConfig): void {
    if (shallowEqual(config, this.byScreen.get(screenKey))) return;
    this.byScreen.set(screenKey, config);
    this.changed.emit();
  }
}

function undoUpdate(update: NavBarConfig, before: NavBarConfig, now: NavBarConfig): NavBarConfig {
  const earlierValues = Object.entries(before).filter(([field]) => field in update);
  const otherValues = Object.entries(now).filter(([field, value]) => value !== update[field as keyof NavBarConfig]);
  return Object.fromEntries([...earlierValues, ...otherValues]);
}

/** Returns the title bar configuration of a screen. Values set by the screen itself override those of its route. */
export function useNavBarConfig(
  configs: NavBarConfigs,
  screenKey: string,
  route: RouteConfig | undefined,
): NavBarConfig {
  const ownConfig = useSyncExternalStore(configs.subscribe, () => configs.get(screenKey));
  return useMemo(() => ({ ...route, ...ownConfig }), [route, ownConfig]);
}
