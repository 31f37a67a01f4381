import { AssertionError } from '../foundation/assertion-error.ts';
import type { Mv3Container } from './mv3-container.ts';

let appContainer: Mv3Container | undefined;

/** Stores the container for `getMv3Container`. Must be called exactly once, when the page starts. */
export function dangerouslyInitMv3Container(container: Mv3Container): void {
  if (appContainer) throw new AssertionError('Only call this method once.');
  appContainer = container;
}

/** Returns the container. Only for code outside of components and services. */
export function getMv3Container(): Mv3Container {
  if (!appContainer) {
    throw new AssertionError('No container available. You should call dangerouslyInitMv3Container first.');
  }
  return appContainer;
}
